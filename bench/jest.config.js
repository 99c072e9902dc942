const { resolve } = require("node:path");
const { projects } = require("../jest.config");

/** Uses the setup of the tests for the benchmarks. */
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
