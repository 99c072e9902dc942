import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { idOf } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { filesActions } from "./actions";
import { filesSelectors } from "./selectors";

const client = clientForTestFile();
const { state } = client;
beforeAll(() => client.signIn("anna"));

/** Uploads files to a card. Returns an array to which each file name is added after the upload. */
function uploadToCard(...names: readonly string[]) {
  const uploaded: (string | undefined)[] = [];
  const files = names.map((name) => ({
    uri: `data:text/plain,${name}`,
    type: "text/plain",
    name,
    size: name.length,
  }));
  const onFileUploaded = (fileId: string) => {
    uploaded.push(filesSelectors.selectFileName(state(), { fileId }));
    return { type: "uploaded" };
  };
  client.dispatch(
    filesActions.onQueueFilesAndStartUploading(files, "card", "card", onFileUploaded),
  );
  return uploaded;
}
const isIdle = () => filesSelectors.selectFileInUploadName(state()) === null;

const getUploadRequests = async () =>
  (await client.requests())
    .filter(({ path }) => path === "files/signature")
    .map(({ body }) => body);

test("uploads files one by one, and continues with the next if one fails", async () => {
  await client.control("POST faults", { path: "files/signature", status: 500, times: 1 });
  const uploaded = [uploadToCard("a", "b"), uploadToCard("my 100%")];
  expect(filesSelectors.selectFileInUploadName(state())).toBe("a");
  client.dispatch(organizationsActions.onSetCurrentOrganizationId(idOf("bolt")));
  await until(isIdle);
  expect(uploaded).toEqual([["b"], ["my 100%"]]);
  expect(await getUploadRequests()).toEqual(
    [
      { name: "a", size: 1 },
      { name: "b", size: 1 },
      { name: "my%20100%25", size: 7 }, // URL-encoded
    ].map((file) => ({ ...file, organizationId: idOf("acme") })),
  );
  expect(client.alerts()).toEqual([
    "Something went wrong and we can’t send your file. Please try again later.",
  ]);
});

test("does not upload the queued files of a user who has signed out", async () => {
  await client.control("DELETE requests");
  const dropped = uploadToCard("d", "e");
  client.dispatch(onSignOutSuccess());
  await client.signIn("mia");
  const uploaded = uploadToCard("f");
  await until(() => uploaded.length > 0);
  expect(dropped).toEqual([]);
  expect(await getUploadRequests()).toMatchObject([{ name: "d" }, { name: "f" }]);
});
