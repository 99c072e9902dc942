import { Map as Table } from "immutable";
import { doNothing } from "@/components/common/doNothing";
import { listsActions } from "@/models/cards/lists/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { newId, testPresses } from "../../../test/press";
import { appHasStarted, websiteBoard } from "../../../test/start";
import { AddListTile } from "./AddListTile";
import { KanbanList } from "./list/KanbanList";

const state = [...appHasStarted, websiteBoard];
const {
  onAddUserToTaskListFollowers,
  onAddUserToTaskListFollowersSuccess,
  onCopyList,
  onRemoveUserFromTaskListFollowers,
  onUpdateList,
} = listsActions;
const list = <KanbanList listId="todo" conversationUserId={null} />;

// Where cards and lists are moved to: see moving.test.tsx.
testPresses(list, state, {
  Map: "cardDetails",
  "To do > name = Later > OK": onUpdateList("todo", { name: "Later" }),
  "To do > name = Later > CANCEL > To do > OK": [],
  "More Options > Copy list > name = Later > OK": onCopyList("todo", "Later"),
  "More Options > Archive list": onUpdateList("todo", { isArchived: true }),
  "More Options > Follow List": onAddUserToTaskListFollowers("todo", "anna"),
  "Add card > name = Dig > OK": tasksActions.onTaskCreate(
    { id: newId, projectId: "website", name: "Dig" },
    null,
    false,
    false,
    true,
    "todo",
    Table(),
    [],
  ),
});
testPresses(list, [...state, onAddUserToTaskListFollowersSuccess("todo", "anna")], {
  "More Options > Following List": onRemoveUserFromTaskListFollowers("todo", "anna"),
});

const newList = { projectId: "website", name: "Later", createAtTheBottom: true };
testPresses(<AddListTile projectId="website" onAdd={doNothing} />, state, {
  "Add a list... > name = Later > OK": listsActions.onCreateList(newList),
});
