// Run the tests in the same time zone on all computers. This one has daylight saving time.
process.env.TZ = "Europe/Warsaw";

// Replaces modules of src/platform/ with the mocks in test/platform/, where there are any.
const moduleNameMapper = {
  "^(?:@/|(?:\\.{1,2}/)+)platform/(.+)$": [
    "<rootDir>/test/platform/$1",
    "<rootDir>/src/platform/$1",
  ],
  "^@/(.+)$": "<rootDir>/src/$1",
};

const createNodeProject = (displayName, folders) => ({
  displayName,
  testEnvironment: "node",
  testMatch: folders.map((folder) => `<rootDir>/${folder}/**/*.test.ts`),
  moduleNameMapper,
});

const createScreenProject = (platform) => ({
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ["<rootDir>/src/**/*.test.tsx", `<rootDir>/src/**/*.test.${platform}.tsx`],
  moduleNameMapper,
  resolver: "react-native-worklets/jest/resolver",
  setupFiles: ["react-native-gesture-handler/jestSetup", "<rootDir>/test/setup.ts"],
});

module.exports = {
  testTimeout: 20_000, // long enough for a busy computer
  // Print only failed tests and a summary.
  silent: true,
  reporters: [["summary", { summaryThreshold: 0 }]],
  projects: [
    createNodeProject("domain", ["src", "service", "test"]),
    createScreenProject("ios"),
    createScreenProject("android"),
    {
      ...createNodeProject("browser", ["e2e"]),
      globalSetup: "<rootDir>/tools/prepareBrowserTests.mjs",
    },
  ],
};
