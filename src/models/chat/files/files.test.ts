import type { AnyAction } from "@/store/actions";
import { filesActions } from "./actions";
import { filesFeed } from "./feed";
import { File } from "./File";
import { filesReducer } from "./reducer";

const stateAfter = (...actions: readonly AnyAction[]) =>
  actions.reduce(filesReducer, filesReducer(undefined, { type: "" }));

const told = (body: object) =>
  filesFeed.file.UPDATE({
    type: "entity",
    entityType: "file",
    operation: "UPDATE",
    entityId: "f",
    body,
  });

test("a file keeps what is known of it, whoever tells of it first, until it is deleted", () => {
  const server = told({ id: "f", name: "a.png", createdAt: 5, size: 7, status: "exists" });
  const uploaded = filesActions.onUploadFileSuccess(
    File.make({ id: "f", name: "a.png", width: 9 }),
  );
  const file = File.make({ id: "f", name: "a.png", timestamp: 5, width: 9 });
  expect(stateAfter(server, uploaded).filesData.get("f")).toEqual(file);
  expect(stateAfter(uploaded, server).filesData.get("f")).toEqual(file);
  expect(stateAfter(server, told({ id: "f", status: "deleted" })).filesData.size).toBe(0);
});
