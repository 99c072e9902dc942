const { resolve } = require("node:path");
const { projects } = require("../jest.config");

/** Creates a benchmark project with the same setup as one of the test projects. */
const createBenchProject = (project, files) => ({
  ...projects.find(({ displayName }) => displayName === project),
  rootDir: resolve(__dirname, ".."),
  displayName: "bench",
  testMatch: [`<rootDir>/bench/${files}`],
});

module.exports = {
  testTimeout: 180_000,
  projects: [createBenchProject("domain", "*.bench.ts"), createBenchProject("ios", "*.bench.tsx")],
};
