import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { linkPreviewActions } from "./actions";
import { linkPreviewSelectors } from "./selectors";

const client = clientForTestFile();
beforeAll(() => client.signIn("anna"));

test("fetches the preview of a link, and shows no alert if the request fails", async () => {
  const pageOf = (targetUrl: string) =>
    linkPreviewSelectors.selectLinkPreviewData(client.state(), { targetUrl });
  await client.control("POST faults", { path: "_internal/linkMetadata", drop: true, times: 1 });
  client.dispatch(linkPreviewActions.onFetchLinkMetadata("https://example.com/lost"));
  await until(() => client.state().RequestModel.status.includes("FAILURE"));
  client.dispatch(linkPreviewActions.onFetchLinkMetadata("https://example.com/the-plan"));
  await until(() => pageOf("https://example.com/the-plan"));
  expect(pageOf("https://example.com/the-plan")).toMatchObject({ title: "The plan" });
  expect(pageOf("https://example.com/lost")).toBeUndefined();
  expect(client.alerts()).toEqual([]);
});
