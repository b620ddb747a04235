const preset = require("@react-native/jest-preset");

module.exports = {
  ...preset,
  haste: { ...preset.haste, defaultPlatform: "android" },
  // the phone's community modules and the video view are native: their stand-ins for the browser serve tests too
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    "^[./]+/(.*base/)?phone$": "<rootDir>/modules/base/phone/index.web.ts",
    "^[./]+/phone/connection$": "<rootDir>/modules/base/phone/connection.web.ts",
    "^\\./HostPlayer$": "<rootDir>/modules/base/widget/video/HostPlayer.web.tsx",
  },
  transform: {
    ...preset.transform,
    // as for the phone's engine, which knows classes: translated ones are slow
    "^.+\\.(js|ts|tsx)$": ["babel-jest", { caller: { engine: "hermes", bundler: "jest" } }],
  },
  restoreMocks: true,
  // each file leaves a whole program in its worker's memory
  workerIdleMemoryLimit: "1.5GB",
  // the first test of a file waits for the whole program to be translated, which a busy machine does slowly
  testTimeout: 180_000,
  setupFilesAfterEnv: ["./simulator/jest.setup.ts"],
  testMatch: ["<rootDir>/{modules,simulator}/**/*.test.{ts,tsx}"],
  // packages that are published as ES modules or untranslated source
  transformIgnorePatterns: [
    "node_modules/(?!(@?react-native|@react-navigation|standard-navigation|mobx|yoga-layout|expo/virtual))",
  ],
};
