import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { projectsActions } from "./actions";

export const projectsFeedHandlers = {
  [EntityType.PROJECT_DATA]: {
    INSERT: ({ body }) => projectsActions.onCreateProjectData(body),
    UPDATE: ({ body }) => projectsActions.onUpdateProjectData(body),
  },
  [EntityType.PROJECT_CHANGED_PROPS]: {
    INSERT: ({ body }) => projectsActions.onUpdateProjectData(body),
  },
  [EntityType.PROJECT_PERSON]: {
    INSERT: projectsActions.onAddProjectPerson,
    UPDATE: projectsActions.onUpdateProjectPerson,
    DELETE: projectsActions.onRemoveProjectPerson,
  },
  [EntityType.PROJECT_PEOPLE]: {
    INSERT: projectsActions.onUpdateProjectPeople,
    UPDATE: projectsActions.onUpdateProjectPeople,
    DELETE: projectsActions.onUpdateProjectPeople,
  },
  [EntityType.PROJECT_FOLLOWER]: {
    INSERT: projectsActions.onAddProjectFollower,
    DELETE: projectsActions.onRemoveProjectFollower,
  },
  [EntityType.CONVERSATION_SETTINGS]: {
    INSERT: ({ body }) => projectsActions.onCreateConversationVisibilityData(body),
    UPDATE: ({ body }) => projectsActions.onCreateConversationVisibilityData(body),
  },
} satisfies FeedHandlers;
