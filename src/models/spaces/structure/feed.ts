import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { personalProjectStructureActions as actions } from "./actions";
import { ProjectInGroup, UserProjectOrder } from "./ProjectGroup";

export const projectStructureFeedHandlers = {
  [EntityType.PERSONAL_PROJECT_GROUP]: {
    INSERT: ({ body }) => actions.onCreateProjectGroupData(body),
    UPDATE: ({ body }) => actions.onUpdateProjectGroupData(body),
    DELETE: ({ entityId }) => actions.onDeleteProjectGroupData(entityId),
  },
  [EntityType.PERSONAL_PROJECT_ORDER]: {
    INSERT: ({ body }) => actions.onCreatePersonalProjectOrderData(body),
    UPDATE: ({ body }) => actions.onUpdatePersonalProjectOrderData(body),
    DELETE: ({ body }) =>
      actions.onDeletePersonalProjectOrderData(UserProjectOrder.from(body).projectId ?? ""),
  },
  [EntityType.PROJECT_IN_GROUP]: {
    INSERT: ({ body }) => actions.onCreateProjectInGroupData(body),
    UPDATE: ({ body }) => actions.onUpdateProjectInGroupData(body),
    DELETE: ({ body }) => {
      const { projectId = "", groupId = "" } = ProjectInGroup.from(body);
      return actions.onDeleteProjectInGroupData(projectId, groupId);
    },
  },
} satisfies FeedHandlers;
