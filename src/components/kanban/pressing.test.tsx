import { Map as Table } from "immutable";
import { listsActions } from "@/models/cards/lists/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { createdId, testPresses } from "../../../test/press";
import {
  appStartedActions,
  createBoardLoadedAction,
  websiteBoardAction,
} from "../../../test/startActions";
import { ProjectKanban } from "./ProjectKanban";

const state = [...appStartedActions, websiteBoardAction, createBoardLoadedAction("website")];
const {
  onAddUserToTaskListFollowers,
  onAddUserToTaskListFollowersSuccess,
  onCopyList,
  onRemoveUserFromTaskListFollowers,
  onUpdateList,
} = listsActions;
const board = <ProjectKanban objectId="website" />;

// For moving cards and lists, see moving.test.tsx.
testPresses(board, state, {
  Map: "cardDetails",
  "To do > name = Later > OK": onUpdateList("todo", { name: "Later" }),
  "To do > name = Later > CANCEL > To do > OK": [],
  "More Options > Copy list > name = Later > OK": onCopyList("todo", "Later"),
  "More Options > Archive list": onUpdateList("todo", { isArchived: true }),
  "More Options > Follow List": onAddUserToTaskListFollowers("todo", "anna"),
  "Add card > name = Dig > OK": tasksActions.onTaskCreate(
    { id: createdId, projectId: "website", name: "Dig" },
    null,
    false,
    false,
    true,
    "todo",
    Table(),
    [],
  ),
  "Add a list... > name = Later > OK": listsActions.onCreateList({
    projectId: "website",
    name: "Later",
    createAtTheBottom: true,
  }),
});
testPresses(board, [...state, onAddUserToTaskListFollowersSuccess("todo", "anna")], {
  "More Options > Following List": onRemoveUserFromTaskListFollowers("todo", "anna"),
});
