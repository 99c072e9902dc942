import { Map as Table } from "immutable";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { attachOrdersToUnorderedItems, computeOrder } from "@/models/cards/orderValues";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectType } from "@/models/spaces/projects/Project";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { editsActions } from "@/store/edits/actions";
import { edit, send } from "@/store/edits/edit";
import { cps, delay, put, select, takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { asObject } from "@/store/records";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { selectFromWebState } from "@/store/webState";
import {
  personalProjectStructureActions as actions,
  type ProjectOrders,
  type StructureAction,
} from "./actions";
import { ProjectDroppableType, UserProjectGroup } from "./ProjectGroup";
import { createStructureActions } from "./webStructureActions";
import { personalProjectStructureSelectors as selectors } from "./webSelectors";

const { restApiClient } = VendaroClient;

/** Handles the actions that sort the user's spaces and arrange them in groups. */
export function* personalProjectStructureWorkflows(): Workflow {
  yield* takeEvery(actions.onFetchPersonalProjectStructure, onFetchPersonalProjectStructure);
  yield* takeEvery(actions.onCreateProjectGroup, onCreateProjectGroup);
  yield* takeEvery(actions.onUpdateProjectGroup, onUpdateProjectGroup);
  yield* takeEvery(actions.onDeleteProjectGroup, onDeleteProjectGroup);
  yield* takeEvery(actions.onMoveProjectInStructure, onMoveProjectInStructure);
  yield* takeEvery(actions.onMoveProjectGroup, onMoveProjectGroup);
  yield* takeEvery(editsActions.onShow, onShowEdit);
}

function* onFetchPersonalProjectStructure(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch("getPersonalProjectStructure", organizationId, function* () {
    return createStructureActions(
      asObject(yield* cps(restApiClient.getPersonalProjectStructure, organizationId)),
    );
  });
}

const trackGroupUsage = () =>
  UserTracker.track(UserTrackerEvent.featureUsed, { name: "Project groups" });

function* onCreateProjectGroup({
  payload: { name, id = generateUuid("projectGroup") },
}: StructureAction<"onCreateProjectGroup">): Workflow {
  yield* trackRequest("createProjectGroup", id, function* () {
    const userInOrganizationId = yield* select(
      organizationPeopleSelectors.selectCurrentUserInOrganizationId,
    );
    const orders = computeOrder(
      id,
      0,
      yield* selectFromWebState(selectors.selectProjectGroupOrders),
    );
    const group = { id, isExpanded: false, name, order: orders.get(id), userInOrganizationId };
    const created = UserProjectGroup.make({ ...group, wasJustCreated: true });
    yield* updateGroupPositions(orders.delete(id));
    yield* edit([actions.onCreateProjectGroupSuccess(created)], () =>
      send(restApiClient.createProjectGroup, group),
    );
    trackGroupUsage();
  });
}

function* onUpdateProjectGroup(action: StructureAction<"onUpdateProjectGroup">): Workflow {
  const { groupId, fields } = action.payload;
  yield* trackRequest("updateProjectGroup", groupId, function* () {
    yield* edit([action], () => send(restApiClient.updateProjectGroup, groupId, fields));
  });
}

function* onMoveProjectGroup({
  payload: { groupId, selectedPosition },
}: StructureAction<"onMoveProjectGroup">): Workflow {
  const orders = yield* selectFromWebState(selectors.selectProjectGroupOrders);
  yield* updateGroupPositions(computeOrder(groupId, selectedPosition, orders));
}

function* updateGroupPositions(orders: Table<string, number>): Workflow {
  for (const [groupId, order] of orders)
    yield* put(actions.onUpdateProjectGroup(groupId, { order }));
}

/** Deletes a group. Its spaces move to the top of the list of ungrouped spaces. */
function* onDeleteProjectGroup(action: StructureAction<"onDeleteProjectGroup">): Workflow {
  const { groupId } = action.payload;
  yield* trackRequest("deleteProjectGroup", groupId, function* () {
    const projectIds = yield* selectFromWebState(selectors.selectOrderedProjectIdsByGroupId, {
      groupId,
    });
    const { stored, orders } = yield* selectSpacePositions(null);
    const placed = projectIds.reduce(
      (all, id, place) => all.merge(computeOrder(id, place, all)),
      orders,
    );
    yield* edit(
      [
        action,
        actions.onUpdateProjectOrdersInGroup(groupId, Table()),
        actions.onUpdateGrouplessProjectOrders(stored.merge(placed)),
      ],
      function* () {
        yield* send(restApiClient.deleteProjectGroup, groupId);
        yield* sendNewPositions(null, stored, placed);
      },
    );
  });
}

function* onMoveProjectInStructure({
  payload: { spaceId, selectedPosition, sourceType, sourceId, targetType, targetId },
}: StructureAction<"onMoveProjectInStructure">): Workflow {
  const { GROUP } = ProjectDroppableType;
  const sourceGroupId = sourceType === GROUP ? sourceId : null;
  const targetGroupId = targetType === GROUP ? targetId : null;
  yield* trackRequest("moveProjectInStructure", spaceId, function* () {
    const source = yield* selectSpacePositions(sourceGroupId);
    const target = yield* selectSpacePositions(targetGroupId, spaceId);
    const isCollapsed =
      targetGroupId !== null &&
      !(yield* selectFromWebState(selectors.selectProjectGroupIsExpanded, {
        groupId: targetGroupId,
      }));
    const position = isCollapsed ? target.orders.size : selectedPosition;
    const placed = target.orders.merge(computeOrder(spaceId, position, target.orders));
    yield* edit(
      [
        createPositionsAction(sourceGroupId, source.stored.delete(spaceId)),
        createPositionsAction(targetGroupId, target.stored.merge(placed)),
      ],
      () => sendNewPositions(targetGroupId, target.stored.delete(spaceId), placed),
    );
    trackGroupUsage();
  });
}

/**
 * Moves a new space to the top of the ungrouped spaces. The action that adds the space is part of
 * an edit, so workflows do not receive it. This workflow finds the action in the edit.
 */
function* onShowEdit({ payload }: ReturnType<typeof editsActions.onShow>): Workflow {
  for (const change of payload.changes) {
    if (change.type !== projectsActions.onProjectCreateSuccess.type) continue;
    const { projectId, project } = (
      change as ReturnType<typeof projectsActions.onProjectCreateSuccess>
    ).payload.data;
    if (project.projectType === ProjectType.PROJECT) yield* moveNewSpaceToTop(projectId);
  }
}

function* moveNewSpaceToTop(projectId: string): Workflow {
  const { stored, orders } = yield* selectSpacePositions(null, projectId);
  const placed = orders.merge(computeOrder(projectId, 0, orders));
  yield* edit([actions.onUpdateGrouplessProjectOrders(stored.merge(placed))], function* () {
    yield* delay(0); // the request that creates the space must be sent first
    yield* sendNewPositions(null, stored, placed);
  });
}

// The functions below handle the positions of spaces. A null `groupId` means ungrouped spaces.

const createPositionsAction = (groupId: string | null, orders: ProjectOrders) =>
  groupId === null
    ? actions.onUpdateGrouplessProjectOrders(orders)
    : actions.onUpdateProjectOrdersInGroup(groupId, orders);

/**
 * Returns all stored order values in `stored`, and those of the visible spaces in `orders`. If a
 * visible space other than `movedId` has no value, `orders` contains new values for all of them.
 */
function* selectSpacePositions(groupId: string | null, movedId?: string) {
  const stored =
    groupId === null
      ? yield* selectFromWebState(selectors.selectProjectOrderWithoutGroupDomain)
      : yield* selectFromWebState(selectors.selectProjectOrdersByGroupId, { groupId });
  const shownIds: Ids =
    groupId === null
      ? yield* selectFromWebState(selectors.selectUngroupedSpaceIds)
      : yield* selectFromWebState(selectors.selectOrderedProjectIdsByGroupId, { groupId });
  const orders = shownIds.every((id) => id === movedId || stored.has(id))
    ? stored.filter((_order, id) => shownIds.includes(id))
    : attachOrdersToUnorderedItems(shownIds);
  return { stored, orders };
}

/** Sends the positions that differ from the stored ones. */
function* sendNewPositions(groupId: string | null, stored: ProjectOrders, placed: ProjectOrders) {
  const { organizationId } = yield* select(selectCurrentIds);
  const { GROUP, LOOSE } = ProjectDroppableType;
  const container = { containerType: groupId === null ? LOOSE : GROUP, containerId: groupId };
  for (const [projectId, order] of placed) {
    if (stored.get(projectId) === order) continue;
    yield* send(restApiClient.moveProjectInStructure, organizationId, projectId, {
      ...container,
      order,
    });
  }
}
