const address = "https://vendaro.example";

test.each([
  { name: "without settings", settings: null, missing: "restApiUri" },
  {
    name: "with an unencrypted feed URL",
    settings: { restApiUri: address, activityFeedUri: "ws://vendaro.example" },
    missing: "activityFeedUri",
  },
])("a release build $name throws an error when the app starts", ({ settings, missing }) => {
  jest.doMock("@/platform/settings", () => ({ settings }));
  jest.isolateModules(() => {
    const { chooseConfig } = require("./Config") as typeof import("./Config");
    expect(chooseConfig).toThrow(missing);
  });
});
