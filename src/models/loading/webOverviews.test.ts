/*
 * Drives a web client signed in as one user against a test service, and checks what reaches the
 * store, the saved file and the page's URL. The tests follow one path: dispatch an action, wait
 * until the store marks the request as successful or another condition holds, then read the state.
 * They share one client and so one store, which is why data loaded by an earlier test is still
 * there in a later one.
 */
import { projectsSelectors } from "@/models/spaces/selectors";
import { openPagePath, saveTextFile } from "@/platform/page";
import { appActions } from "@/store/app/actions";
import { generateUuid } from "@/store/ids";
import type { RequestTypeName } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { webClientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";
import { viewDataActions } from "./actions";

// Keeps the module's other exports and replaces three: the path becomes fixed, so that URLs can be
// compared exactly, and the two mocks record their calls instead of acting on a page.
jest.mock("@/platform/page", () => ({
  ...jest.requireActual<object>("@/platform/page"),
  getPagePath: () => "/projects/s/chat/tasks",
  openPagePath: jest.fn(),
  saveTextFile: jest.fn(),
}));

const client = webClientForTestFile();
const { state, dispatch } = client;
const card = idOf("Contact form loses long messages");

beforeAll(() => client.signIn("anna"));

/**
 * The pair of type and object id must equal the one that the workflow gives to `trackFetch`. For
 * workspace-wide requests the object is the workspace.
 */
const waitForSuccess = (requestType: RequestTypeName, objectId: string) =>
  until(() => requestSelectors.selectRequestIsSuccess(state(), { requestType, objectId }));

test("fetches a workspace's tags, archived spaces and latest conversations", async () => {
  const acme = idOf("acme");
  dispatch(viewDataActions.onFetchOrganizationTagsOverviewIfDidNotFetchAlready(acme));
  dispatch(viewDataActions.onFetchArchivedProjectsViewData());
  dispatch(viewDataActions.onFetchLatestActiveUserConversations(1));
  // The success of this request is not awaited, because the test checks only the data stored with
  // the request and not its result.
  dispatch(viewDataActions.onFetchUserLatestVisitedTasks());
  await waitForSuccess("getOrganizationTagsOverview", acme);
  await waitForSuccess("getArchivedProjectsViewData", acme);
  await waitForSuccess("getLatestActiveUserConversations", acme);

  expect(state().TagsModel.tagsByObjectId.get(card)).toHaveLength(2);
  const archived = { projectId: idOf("Office move") };
  expect(projectsSelectors.selectProjectName(state(), archived)).toBe("Office move");
  expect(projectsSelectors.selectProjectPeople(state(), archived)).toHaveLength(3);
  expect(state().MessagesModel.objectMessages.size).toBe(1);
  const dataOf = (requestType: RequestTypeName) =>
    requestSelectors.selectRequestData(state(), { requestType, objectId: acme });
  expect(dataOf("getLatestActiveUserConversations")).toEqual({ count: 1 });
  expect(dataOf("getUserLatestVisitedTasks")).toEqual({
    userId: idOf("anna"),
    organizationId: acme,
  });
});

test("fetches each page of a card's files only once", async () => {
  const mia = await client.signInElsewhere("mia");
  const fileIds = [generateUuid(), generateUuid()];
  // Adds the files one after the other, so that their order is known: a page of one file must hold
  // the first id.
  for (const fileId of fileIds) {
    const file = { name: "a.txt", url: "/a.txt", contentType: "text/plain", size: 1 };
    await mia.call(`PUT files/${fileId}`, { ...file, organizationId: idOf("acme") });
    await mia.call(`PUT tasks/${card}/attachments/${fileId}`);
  }
  const known = () => state().TasksModel.taskFileIds.get(card);
  const fetch = viewDataActions.onFetchContainerFilesIfDidNotFetchAlready(card, 1);
  dispatch(fetch);
  await waitForSuccess("fetchContainerFiles", card);
  expect(known()).toEqual(fileIds.slice(0, 1));
  expect(state().FilesModel.filesData.get(String(fileIds[0]))?.name).toBe("a.txt");
  // Empties the log of action types. If the second dispatch logs nothing but its own type, the
  // workflow stopped before it started a request.
  client.actions.length = 0;
  dispatch(fetch);
  expect(client.actions).toEqual([fetch.type]);

  // This action goes on to the next page, so the known ids grow from one to two. With both files
  // loaded, repeating it requests nothing.
  const fetchNext = viewDataActions.onFetchContainerFiles(card, 1);
  dispatch(fetchNext);
  await until(() => known()?.length === 2);
  client.actions.length = 0;
  dispatch(fetchNext);
  expect(client.actions).toEqual([fetchNext.type]);
});

test("exports the cards of a space as a CSV file", async () => {
  const projectId = idOf("Office move");
  dispatch(viewDataActions.onFetchExportedBoardCardsData(projectId));
  await waitForSuccess("getExportedData", projectId);
  expect(saveTextFile).toHaveBeenCalledWith(
    expect.stringContaining("Return the old keys"),
    "text/csv;charset=utf-8",
    "Office move.csv",
  );
});

test("adds the open card to the page's URL", async () => {
  dispatch(appActions.onSetOpenedCardDetailsModalId(card));
  expect(openPagePath).toHaveBeenLastCalledWith(`/projects/s/chat/tasks?taskId=${card}`);
  // Opening a card also fetches its details, so wait for that to end before closing the card.
  await until(() => client.actions.includes("TasksModel/onFetchTaskDetailsSuccess"));
  dispatch(appActions.onSetOpenedCardDetailsModalId(null));
  expect(openPagePath).toHaveBeenLastCalledWith("/projects/s/chat/tasks");
});
