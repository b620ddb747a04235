const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// Translated files hold what the environment said when they were made: another environment needs files of its own.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
config.cacheVersion += JSON.stringify(Object.fromEntries(settings));

module.exports = config;
