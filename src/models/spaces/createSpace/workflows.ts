import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { onProjectCreate } from "@/models/spaces/spaceWorkflows";
import { put, select, type Workflow } from "@/store/effects";
import type { createSpaceActions } from "./actions";
import { createSpaceSelectors } from "./selectors";

/**
 * Creates the space from the form. Only then adds the members, and the user as a follower, because
 * the service refuses requests for a space that does not exist.
 */
export function* onCreateSpace({
  projectId,
}: ReturnType<typeof createSpaceActions.onCreateSpace>): Workflow {
  const form = yield* select(createSpaceSelectors.selectCreateSpaceDomain);
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  const isMade = yield* onProjectCreate(
    projectsActions.onProjectCreate({
      id: projectId,
      name: form.spaceName,
      description: form.spacePurpose,
      color: form.spaceColor,
      isPrivate: form.isPrivate,
    }),
  );
  if (!isMade || !userId) return;
  const others = form.spaceMembers.filter((id) => id !== userId);
  yield* put(projectsActions.onAddUsersToProject(projectId, others));
  if (form.isCurrentUserFollowing) yield* put(projectsActions.onFollowerAdd(projectId, userId));
}
