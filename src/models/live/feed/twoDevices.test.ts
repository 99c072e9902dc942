import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { checklistsSelectors } from "@/models/cards/checklists/selectors";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tagsActions } from "@/models/cards/tags/actions";
import { tagsSelectors } from "@/models/cards/tags/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { AnyAction } from "@/store/actions";
import { generateConversationId } from "@/store/ids";
import type { RootState } from "@/store/rootState";
import { clientForTestFile, secondDeviceForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const phone = clientForTestFile();
const tablet = secondDeviceForTestFile();

const [anna, adam, mia] = [idOf("anna"), idOf("adam"), idOf("mia")] as const;
const conversationId = generateConversationId([anna, mia], idOf("acme"));
const projectId = idOf("Hiring");
const [listId, emptyListId] = [idOf("Hiring Interviews"), idOf("Hiring Offers")] as const;
const taskId = idOf("Prepare a task for developers");
const itemId = idOf("Prepare a task for developers 1");
const messageId = idOf("How was the workshop?");
const [fileId, reactionId] = [idOf("plan.txt"), idOf("smile")] as const;

beforeAll(async () => {
  const { call } = await phone.signInElsewhere("anna");
  const file = { url: "", name: "plan.txt", contentType: "text/plain", size: 1 };
  await call(`PUT files/${fileId}`, { ...file, organizationId: idOf("acme") });
  await call(`PUT messages/${messageId}/reactions/${reactionId}`, { emojiCode: "smile" });
  for (const { signIn, dispatch, isIdle } of [phone, tablet]) {
    await signIn("anna");
    dispatch(projectsActions.onFetchProject(projectId, { metadata: ["projectPeople"] }));
    dispatch(viewDataActions.onFetchProjectViewData(projectId));
    dispatch(tasksActions.onFetchTaskDetails(taskId));
    dispatch(messagesActions.onFetchMessageBoard(idOf("anna mia"), 10));
    await until(isIdle);
  }
});

type Row = [
  data: string,
  phoneChange: AnyAction,
  tabletChange: AnyAction,
  select: (state: RootState) => unknown,
];

test.each<Row>([
  [
    "the name of the user",
    usersActions.onUpdateUser({ firstName: "Ann" }, true),
    usersActions.onUpdateUser({ firstName: "Anna" }, true),
    usersSelectors.selectCurrentUserFirstName,
  ],
  [
    "the visibility of a conversation",
    projectsActions.onSetIsConversationVisible(conversationId, false),
    projectsActions.onSetIsConversationVisible(conversationId, true),
    (state) => projectsSelectors.selectIsConversationVisible(state, { conversationId }),
  ],
  [
    "the chat notification setting of a space",
    notificationsActions.onSetChatNotificationSettingsType(projectId, "nothing"),
    notificationsActions.onSetChatNotificationSettingsType(projectId, "all"),
    (state) =>
      notificationsSelectors.selectChatNotificationSettingsType(state, { objectId: projectId }),
  ],
  [
    "the manager of a space",
    projectsActions.onMemberUpdate(projectId, adam, "manager"),
    projectsActions.onMemberUpdate(projectId, anna, "manager"),
    (state) => projectsSelectors.selectProjectPeopleRole(state, { projectId }),
  ],
  [
    "the followers of a space",
    projectsActions.onFollowerAdd(projectId, anna),
    projectsActions.onFollowerRemove(projectId, anna),
    (state) => projectsSelectors.selectProjectFollowerIds(state, { projectId }),
  ],
  [
    "the followers of a list",
    listsActions.onAddUserToTaskListFollowers(listId, anna),
    listsActions.onRemoveUserFromTaskListFollowers(listId, anna),
    (state) => listsSelectors.selectListFollowers(state, { listId }),
  ],
  [
    "the cards of a list",
    listsActions.onMoveAllTasksInList(listId, emptyListId),
    listsActions.onMoveAllTasksInList(emptyListId, listId),
    (state) => listsSelectors.selectTaskIdsInOrderByListId(state, { listId }),
  ],
  [
    "the followers of a card",
    tasksActions.onAddUserToTaskFollowers(taskId, anna),
    tasksActions.onRemoveUserFromTaskFollowers(taskId, anna),
    (state) => tasksSelectors.selectTaskFollowerIds(state, { taskId }),
  ],
  [
    "the assignees of a card",
    tasksActions.onAddToTaskPeople(taskId, adam, "assignee"),
    tasksActions.onRemoveFromTaskPeople(taskId, adam),
    (state) => tasksSelectors.selectTaskPeople(state, { taskId }),
  ],
  [
    "the files of a card",
    tasksActions.onAddFileToTaskAttachments(fileId, taskId),
    tasksActions.onDeleteTaskAttachment(fileId, taskId),
    (state) => tasksSelectors.selectTaskAttachmentsIds(state, { taskId }),
  ],
  [
    "the checklist of a card",
    checklistsActions.onRemoveItemFromChecklist(taskId, itemId),
    checklistsActions.onAddItemToChecklist(taskId, null, "Write it up"),
    (state) => checklistsSelectors.selectChecklistItemsIdsByTaskId(state, { taskId }),
  ],
  [
    "the tags of a card",
    tagsActions.onTagAttach(taskId, idOf("design")),
    tagsActions.onTagDetach(taskId, idOf("design")),
    (state) => tagsSelectors.selectTagsIdsList(state, { objectId: taskId }),
  ],
  [
    "the tags of a workspace",
    tagsActions.onTagCreate({ id: idOf("later"), name: "later" }),
    tagsActions.onDeleteTag(idOf("later")),
    tagsSelectors.selectTagsData,
  ],
  [
    "the text of a message",
    messagesActions.onMessageEdit(messageId, { ops: [{ insert: "How was it?" }] }),
    messagesActions.onMessageEdit(messageId, { ops: [{ insert: "How was the workshop?" }] }),
    (state) => messagesSelectors.selectMessageText(state, { messageId }),
  ],
  [
    "the reactions to a message",
    messagesActions.onMessageReactionRemove(messageId, reactionId),
    messagesActions.onMessageReactionAdd(messageId, "smile"),
    (state) => messagesSelectors.selectMessageReactions(state, { messageId }),
  ],
])("synchronizes %s between two devices", async (_data, phoneChange, tabletChange, select) => {
  const read = ({ state }: typeof tablet) => JSON.stringify(select(state()));
  for (const [device, otherDevice, change] of [
    [phone, tablet, phoneChange],
    [tablet, phone, tabletChange],
  ] as const) {
    const before = read(otherDevice);
    device.dispatch(change);
    const hasArrived = () => read(otherDevice) !== before && read(otherDevice) === read(device);
    expect(await until(hasArrived)).toBe(true);
  }
});
