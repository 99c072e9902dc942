import { EntityType } from "@/client/entityEnums";
import { UserName } from "@/components/common/people/UserName";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { getUserName } from "@/models/accounts/users/userNames";
import { chatNotificationTypes } from "@/models/notifications/notificationEnums";
import { getAlias, getNotificationPathConfig } from "@/models/notifications/notificationPath";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";
import { NotificationObjectLink } from "./NotificationObjectLink";

export type SentencePhrases = ReturnType<typeof useSentencePhrases>;

/** Returns all names and phrases that the sentence of a notification may contain. */
export function useSentencePhrases(notificationId: string) {
  const notification = { notificationId };
  const type = useSelector((state) =>
    notificationsSelectors.selectNotificationType(state, notification),
  );
  const data = useSelector((state) =>
    notificationsSelectors.selectNotificationData(state, notification),
  );
  const changes = useSelector((state) =>
    notificationsSelectors.selectFilteredNotificationActivityChanges(state, notification),
  );
  const actorId = useSelector((state) =>
    notificationsSelectors.selectNotificationActorId(state, notification),
  );
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  const isSpacePrivate = useSelector((state) =>
    projectsSelectors.selectProjectIsPrivate(state, data),
  );
  const isConversation = useSelector((state) =>
    projectsSelectors.selectProjectIsGroupOrDirectChat(state, data),
  );

  const { targetId, targetValue, targetType } = getNotificationPathConfig(type, data);
  const list = renderObjectLink(data.taskListId, data.taskListValue);
  const space = renderObjectLink(data.projectId, data.projectValue);
  const isFromOwnMessage =
    !!data.taskSourceMessageId && data.taskSourceMessageOwnerId === currentUserId;
  const isFromChat = chatNotificationTypes.some((one) => one === type);
  const renderUserOrYou = (userId: string | null) =>
    userId === currentUserId ? "you" : <UserName userId={userId} />;

  return {
    type,
    changes: changes ?? [],

    /** Name of the user who caused the notification. */
    userName: useSelector((state) => selectDisplayName(state, actorId)),
    actor: renderUserOrYou(actorId),
    /** User who was added, removed, assigned or invited. */
    person: renderUserOrYou(data.userId),
    newcomer: data.userValue ?? "Somebody",

    /** Card, list or space that was created or edited. */
    target: renderObjectLink(targetId, targetValue),
    targetType,
    targetAlias: getAlias(targetType),
    card: renderObjectLink(data.taskId, data.taskValue),
    cardAlias: getAlias(EntityType.TASK_DATA),
    isOnCard: !!data.taskId,
    isFromOwnMessage,
    item: data.checklistItemValue ?? "",
    file: data.fileValue ?? "a file",

    list,
    space,
    spaceAlias: getAlias(EntityType.PROJECT_DATA),
    spacePrivacy: isSpacePrivate ? "private" : "public",
    chatAlias: isConversation ? "conversation" : "space",
    /** Phrases for the target's list and space. A phrase is empty if it would name the target. */
    onList: data.taskListId && data.taskListId !== targetId ? ["on", list] : [],
    inSpace: data.projectId && data.projectId !== targetId ? ["in", space] : [],

    /** Message to show below the sentence. */
    message: (isFromChat || isFromOwnMessage) && {
      messageId: data.messageId ?? "",
      text: data.messageValue ?? "",
    },
  };
}

const renderObjectLink = (objectId: string | null, objectValue: string | null) => (
  <NotificationObjectLink objectId={objectId} objectValue={objectValue} />
);

function selectDisplayName(state: RootState, userId: string | null): string {
  const person = { userId };
  return getUserName(
    usersSelectors.selectUserFirstName(state, person),
    usersSelectors.selectUserLastName(state, person),
    usersSelectors.selectUserEmail(state, person) ?? "",
  );
}
