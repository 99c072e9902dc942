import { StyleSheet } from "react-native";
import { EntityType } from "@/client/entityEnums";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Text } from "@/components/common/Text";
import { i18n } from "@/i18n/i18nSetup";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { ellipsizeInTheEnd } from "@/store/texts";
import { useSelector, useStore } from "@/store/views";

interface NotificationObjectLinkProps {
  readonly objectId: string | null;
  /** Name of the object when the notification was created. Shown if the store has no name. */
  readonly objectValue: string | null;
}

/** Shows the name of a card, space or conversation as a link, and the name of a list as text. */
export function NotificationObjectLink({ objectId, objectValue }: NotificationObjectLinkProps) {
  const store = useStore();
  const entityId = objectId ?? "";
  const type = useSelector((state) => entitySelectors.selectEntityType(state, { entityId }));
  const name = useSelector((state) => selectObjectName(state, type, entityId)) || objectValue;
  if (type === EntityType.TASK_LIST) return <Text>{name}</Text>;

  const onClick = () => {
    if (type === EntityType.TASK_DATA && hasAccessToCard(store.getState(), entityId)) {
      NavigationService.navigate(Routes.CARD_DETAILS, { taskId: entityId });
    }
    if (type === EntityType.PROJECT_DATA && hasAccessToSpace(store.getState(), entityId)) {
      NavigationService.navigate(Routes.PROJECT, { projectId: entityId });
    }
  };
  return (
    <Text accessibilityRole="link" onPress={onClick} style={styles.link}>
      {name}
    </Text>
  );
}

const hasAccessToCard = (state: RootState, taskId: string) =>
  tasksSelectors.selectHasAccessToTask(state, { taskId });
const hasAccessToSpace = (state: RootState, projectId: string) =>
  projectsSelectors.selectHasAccessToProject(state, { projectId });

/** Returns the current name of an object, which may differ from the name in the notification. */
function selectObjectName(state: RootState, type: EntityType | undefined, id: string) {
  switch (type) {
    case EntityType.TASK_DATA:
      return tasksSelectors.selectTaskName(state, { taskId: id });
    case EntityType.TASK_LIST:
      return listsSelectors.selectListName(state, { listId: id });
    case EntityType.PROJECT_DATA:
      return hasAccessToSpace(state, id) ? selectSpaceName(state, id) : i18n.t("private space");
    default:
      return undefined;
  }
}

function selectSpaceName(state: RootState, projectId: string) {
  const project = { projectId };
  if (!projectsSelectors.selectProjectIsGroupOrDirectChat(state, project)) {
    return projectsSelectors.selectProjectName(state, project);
  }
  const name = projectsSelectors.selectConversationNameByProjectId(state, project);
  return name && ellipsizeInTheEnd(name, 200);
}

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
