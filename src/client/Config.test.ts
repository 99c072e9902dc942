import { chooseConfig } from "./Config";

const settings = {
  restApiUri: "https://vendaro.example/api",
  activityFeedUri: "ws://vendaro.example/feed",
};
jest.mock("@/platform/settings", () => ({ settings }));

test("a release refuses to talk in the clear", () => {
  expect(chooseConfig).toThrow("activityFeedUri");
});
