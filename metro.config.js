const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// Until Expo 59: translated files hold the settings with which they were made, and its cache gives them to builds with
// other settings, too. So each set of settings has files of its own.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
config.cacheVersion += JSON.stringify(Object.fromEntries(settings));

// A module runs when its first import is used: a phone starts the program with a quarter of its modules. What must run
// from the start without being used is imported for that alone, as `import "./module"`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
