// Tests run in one time zone everywhere, and in one whose clocks change.
process.env.TZ = "Europe/Warsaw";

// What touches the phone is replaced by its stand-in, where it needs one.
const moduleNameMapper = {
  "^(?:@/|(?:\\.{1,2}/)+)platform/(.+)$": [
    "<rootDir>/test/platform/$1",
    "<rootDir>/src/platform/$1",
  ],
  "^@/(.+)$": "<rootDir>/src/$1",
};

const node = (displayName, folders) => ({
  displayName,
  testEnvironment: "node",
  testMatch: folders.map((folder) => `<rootDir>/${folder}/**/*.test.ts`),
  moduleNameMapper,
});

const screens = (phone) => ({
  displayName: phone,
  preset: `jest-expo/${phone}`,
  testMatch: ["<rootDir>/src/**/*.test.tsx", `<rootDir>/src/**/*.test.${phone}.tsx`],
  moduleNameMapper,
  resolver: "react-native-worklets/jest/resolver",
  setupFiles: ["react-native-gesture-handler/jestSetup", "<rootDir>/test/setup.ts"],
});

module.exports = {
  testTimeout: 20_000, // also enough on a busy machine
  // Prints what failed, and nothing of what went well.
  silent: true,
  reporters: [["summary", { summaryThreshold: 0 }]],
  projects: [
    node("domain", ["src", "service", "test"]),
    screens("ios"),
    screens("android"),
    { ...node("browser", ["e2e"]), globalSetup: "<rootDir>/tools/prepareBrowserTests.mjs" },
  ],
};
