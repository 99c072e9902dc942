import type { AnyAction } from "@/store/actions";
import { stateAfter } from "../../../../test/state";
import { filesActions } from "./actions";
import { filesFeedHandlers } from "./feed";
import { File } from "./File";

const getFilesStateAfter = (...actions: readonly AnyAction[]) => stateAfter(...actions).FilesModel;

const createUpdateAction = (body: object) =>
  filesFeedHandlers.file.UPDATE({
    type: "entity",
    entityType: "file",
    operation: "UPDATE",
    entityId: "f",
    body,
  });

test("merges the data of a file from its upload and from the feed", () => {
  const server = createUpdateAction({
    id: "f",
    name: "a.png",
    createdAt: 5,
    size: 7,
    status: "exists",
  });
  const uploaded = filesActions.onUploadFileSuccess(
    File.make({ id: "f", name: "a.png", width: 9 }),
  );
  const file = File.make({ id: "f", name: "a.png", timestamp: 5, width: 9 });
  expect(getFilesStateAfter(server, uploaded).filesData.get("f")).toEqual(file);
  expect(getFilesStateAfter(uploaded, server).filesData.get("f")).toEqual(file);
  expect(
    getFilesStateAfter(server, createUpdateAction({ id: "f", status: "deleted" })).filesData.size,
  ).toBe(0);
});
