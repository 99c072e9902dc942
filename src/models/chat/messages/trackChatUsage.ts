import { EntityType } from "@/client/entityEnums";
import { UserTracker } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { ProjectType } from "@/models/spaces/projects/Project";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import { select, type Workflow } from "@/store/effects";
import type { ContainerType } from "./containers";

const places: Readonly<Record<ProjectType, string>> = {
  [ProjectType.PROJECT]: "space",
  [ProjectType.DIRECT_CHAT]: "direct message",
  [ProjectType.GROUP_CHAT]: "group",
};

/**
 * Sends a usage event for a message, a file or a reaction of the user, with the type of the chat.
 */
export function* trackChatUsage(
  type: "text" | "attachment" | "reaction",
  containerId: string,
  containerType: ContainerType,
): Workflow {
  const projectType = yield* select(projectFieldSelectors.selectProjectType, {
    projectId: containerId,
  });
  const place =
    containerType === EntityType.TASK_DATA ? "card" : places[projectType ?? ProjectType.PROJECT];
  UserTracker.track(UserTrackerEvent.messageSend, { place, type });
}
