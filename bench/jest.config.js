const { projects } = require("../jest.config");

/** The tests' set-up for Node, for what measures instead of tests. */
module.exports = {
  ...projects.find(({ displayName }) => displayName === "domain"),
  rootDir: "..",
  displayName: "bench",
  testMatch: ["<rootDir>/bench/*.bench.ts"],
  testTimeout: 60_000,
};
