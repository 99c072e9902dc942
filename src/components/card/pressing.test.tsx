import { checklistsActions } from "@/models/cards/checklists/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { filesActions } from "@/models/chat/files/actions";
import { isIOS } from "@/platform/platformInfo";
import { modalsActions } from "@/store/modals/actions";
import { requestActions } from "@/store/requests/actions";
import { pickedFile, testPresses } from "../../../test/press";
import {
  appStartedActions,
  createColleagueAction,
  websiteBoardAction,
} from "../../../test/startActions";
import { AddAssigneeHeaderButton } from "./assignees/AddAssigneeHeaderButton";
import { AssignUsersScreen } from "./assignees/AssignUsersScreen";
import { CardAssigneesScreen } from "./assignees/CardAssigneesScreen";
import { CardDescriptionScreen } from "./description/CardDescriptionScreen";
import { DetailsTab } from "./details/DetailsTab";
import { AccessForbidden } from "./opening/AccessForbidden";
import { CardMoreOptionsButton } from "./options/CardMoreOptionsButton";
import { CardOptionsActionSheet } from "./options/CardOptionsActionSheet";
import { CardOptionsPopover } from "./options/CardOptionsPopover";

const card = { taskId: "map" };
const state = [
  ...appStartedActions,
  websiteBoardAction,
  requestActions.onSetRequestStatus("getTaskDetails", "map", "SUCCESS"),
  createColleagueAction("mia", "Mia"),
  createColleagueAction("zoe", "Zoe"),
  tasksActions.onAddTaskPerson({ entityId: "map", body: { userId: "mia", role: "assignee" } }),
  checklistsActions.onBatchChecklistItemsData({ draw: { id: "draw", name: "Draw" } }, "map"),
  tasksActions.onCreateTaskAttachmentsIds("map", ["plan", "notes", "photo"]),
  filesActions.onBatchFilesData([
    { id: "plan", name: "plan.pdf", userId: "anna" },
    { id: "notes", name: "notes.txt", userId: "mia" },
    { id: "photo", name: "me.png", userId: "mia", contentType: "image/png", url: "https://me.png" },
  ]),
];

const {
  onAddToTaskPeople,
  onAddUserToTaskFollowers,
  onArchiveTask,
  onDeleteTaskAttachment,
  onRemoveFromTaskPeople,
  onRemoveUserFromTaskFollowers,
  onTaskUpdate,
} = tasksActions;
const {
  onAddItemToChecklist,
  onChangeChecklistItemData,
  onChangeChecklistItemText,
  onRemoveItemFromChecklist,
} = checklistsActions;

const openPhotoAction = modalsActions.onOpenModal("MOBILE_IMAGE_VIEW_MODAL", {
  fileUrl: "https://me.png",
});
const changeDueDateAction = tasksActions.onChangeDueDate("map", Date.UTC(2027, 2, 5, 10));

testPresses(<DetailsTab {...card} />, state, {
  "Map > Card name = Plan": onTaskUpdate("map", { name: "Plan" }),
  "To do > List > Done > OK": tasksActions.onMoveTaskInSections(
    "map",
    0,
    0,
    "todo",
    "done",
    "website",
  ),
  "75%": tasksActions.onChangeProgressEstimate("map", 75, true),
  [isIOS ? "Due date > Turn the wheel" : "Due date"]: changeDueDateAction,
  Description: "cardDescription",

  Draw: onChangeChecklistItemData("draw", { isChecked: true }, "map"),
  "Checklist item = Paint": onChangeChecklistItemText("draw", "Paint", "map", true),
  "Delete checklist item: Draw > DELETE": onRemoveItemFromChecklist("map", "draw"),
  "Delete checklist item: Draw > CANCEL": [],
  "ADD ITEM TO LIST > name = Fold > ADD": onAddItemToChecklist("map", null, "Fold"),
  "ADD ITEM TO LIST > ADD": [],

  Browse: tasksActions.onAddFilesToTaskAttachments([pickedFile], "map"),
  "Delete this attachment: plan.pdf > DELETE": onDeleteTaskAttachment("plan", "map"),
  "plan.pdf > Delete this attachment > DELETE": onDeleteTaskAttachment("plan", "map"),
  "me.png": openPhotoAction,
  // The line below the image names the user who added it. Pressing that line opens the image.
  "Mia Larsen": openPhotoAction,
  // Mia uploaded this file, so Anna can't delete it.
  "Delete this attachment: notes.txt": null,
  "notes.txt > Delete this attachment": null,
});

testPresses(<AccessForbidden />, [], { "Go back": "back" });

const detailsFailedAction = requestActions.onSetRequestStatus("getTaskDetails", "map", "FAILURE");
testPresses(<DetailsTab {...card} />, [...state, detailsFailedAction], {
  Retry: tasksActions.onFetchTaskDetails("map"),
});

const closeDescriptionSteps = [
  tasksActions.onSetIsTaskDescriptionDirty(false),
  "cardDetails",
] as const;
testPresses(<CardDescriptionScreen {...card} />, state, {
  "Description = By hand > Save description": [
    onTaskUpdate("map", { description: "By hand" }, true),
    ...closeDescriptionSteps,
  ],
  "Description = By hand > Cancel": closeDescriptionSteps,
  "Italic > Save description": [
    onTaskUpdate("map", { description: "__" }, true),
    ...closeDescriptionSteps,
  ],
});

const followCardAction = tasksActions.onAddTaskFollower("map", { userId: "anna" });
const options = isIOS ? (
  <>
    <CardMoreOptionsButton />
    <CardOptionsActionSheet {...card} />
  </>
) : (
  <CardOptionsPopover {...card} />
);

if (isIOS) {
  testPresses(<CardAssigneesScreen {...card} />, state, {
    "Mia Larsen > Remove assignee": onRemoveFromTaskPeople("map", "mia"),
  });
  testPresses(<DetailsTab {...card} />, state, { "Card assignees": "manageCardAssignees" });
  testPresses(<AddAssigneeHeaderButton {...card} />, state, { Add: "manageCardAssigneesAdd" });
  testPresses(<AssignUsersScreen {...card} />, state, {
    "Zoe Larsen": onAddToTaskPeople("map", "zoe", "assignee"),
  });
  testPresses(options, state, {
    "Card options > Archive card": [onArchiveTask("map"), "project"],
    "Card options > Follow card": onAddUserToTaskFollowers("map", "anna"),
    "Card options > Close > Close": null,
  });
  testPresses(options, [...state, followCardAction], {
    "Card options > Unfollow card": onRemoveUserFromTaskFollowers("map", "anna"),
  });
} else {
  testPresses(<DetailsTab {...card} />, state, {
    "Card assignees > Remove assignee": onRemoveFromTaskPeople("map", "mia"),
    "Card assignees > name = Zoe > Zoe Larsen": onAddToTaskPeople("map", "zoe", "assignee"),
  });
  testPresses(options, state, {
    "Card options > Archive card": [onArchiveTask("map"), "project"],
    "Card options > Follow Card": onAddUserToTaskFollowers("map", "anna"),
  });
  testPresses(options, [...state, followCardAction], {
    "Card options > Following Card": onRemoveUserFromTaskFollowers("map", "anna"),
  });
}
