/*
 * Carries out tag edits by changing the store and sending the change to the service, and fetches
 * all tags at the start. Creating, renaming, recolouring, attaching and detaching pass their
 * action to `edit` together with the request, while deleting changes the store only after the
 * service has agreed. Assigning by name is built from the others: it finds or creates the tag and
 * then dispatches an attach action. Requests are tracked by the id of the tag, or of the workspace
 * for the fetch.
 */
import { reportError } from "@/client/reportError";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tagsActions, type TagsAction } from "./actions";
import { tagsSelectors } from "./selectors";
import { Tag } from "./Tag";

const { restApiClient } = VendaroClient;

/** This app only dispatches `onInit`, to fetch all tags. The web client dispatches all actions. */
export function* tagsWorkflows(): Workflow {
  // Only the latest fetch matters, so a new one may cancel the one before. The edits below use
  // `takeEvery`, because cancelling an earlier edit could lose it.
  yield* takeLatest(tagsActions.onInit, onInit);
  yield* takeEvery(tagsActions.onTagCreate, onTagCreate);
  yield* takeEvery(tagsActions.onDeleteTag, onDeleteTag);
  // Renaming and recolouring share a workflow, which sends whichever field the action contains.
  yield* takeEvery(tagsActions.onUpdateTagName, onTagUpdate);
  yield* takeEvery(tagsActions.onUpdateTagColor, onTagUpdate);
  yield* takeEvery(tagsActions.onTagAttach, onTagAttach);
  yield* takeEvery(tagsActions.onTagDetach, onTagDetach);
  yield* takeEvery(tagsActions.onTagAssign, onTagAssign);
}

function* onInit(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch(
    "getOrganizationTags",
    organizationId,
    function* () {
      const tags = yield* cps(restApiClient.getOrganizationTags, organizationId);
      yield* put(tagsActions.onBatchTagsData(tags));
    },
    { isVital: true },
  );
}

/** Colours for new tags. A random one is used if the user has not chosen a colour. */
const tagsColors = [
  "#7FC241",
  "#00D4A0",
  "#FF8C94",
  "#FF693B",
  "#FBCB53",
  "#47C6D8",
  "#635F63",
  "#47B9EA",
  "#838CFF",
  "#FF8900",
];
/**
 * `Math.random()` is below 1, so the index stays within the list: with ten colours, 0.55 gives
 * index 5. The fallback is there for the type checker.
 */
const getRandomTagColor = () => tagsColors[Math.floor(Math.random() * tagsColors.length)] ?? "";

// If the service refuses an edit, the workflows below don't revert it. Only an alert appears.

function* onTagCreate({ payload }: TagsAction<"onTagCreate">): Workflow {
  // `onTagAssign` passes its own id, because it needs the same one afterwards to attach the tag.
  // Otherwise a new id is made here.
  const { id = generateUuid("tag"), name } = payload;
  yield* trackRequest(
    "createTag",
    id,
    function* () {
      const { organizationId } = yield* select(selectCurrentIds);
      // The colour is chosen with `||`, so an empty string also leads to a random colour.
      const tag = Tag.make({
        id,
        name,
        color: payload.color || getRandomTagColor(),
        organizationId,
      });
      const created = tagsActions.onTagCreateSuccess(successResult("onTagCreateSuccess", { tag }));
      yield* edit([created], () => send(restApiClient.createTag, id, tag));
    },
    { data: { payload } },
  );
}

function* onDeleteTag({ payload: tagId }: TagsAction<"onDeleteTag">): Workflow {
  const data = { tagId };
  // The result tells whether the request succeeded. After a failure the tag has never left the
  // store, so there is nothing to restore.
  const isDeleted = yield* trackRequest(
    "deleteTag",
    tagId,
    function* () {
      yield* send(restApiClient.deleteTag, tagId);
    },
    { data },
  );
  if (isDeleted)
    yield* put(tagsActions.onDeleteTagSuccess(successResult("onDeleteTagSuccess", data)));
}

function* onTagUpdate(action: TagsAction<"onUpdateTagName" | "onUpdateTagColor">): Workflow {
  // What remains after taking out `tagId` is either `name` or `color`, so the other field is not
  // sent and cannot overwrite a newer value.
  const { tagId, ...fields } = action.payload;
  yield* trackRequest("updateTag", tagId, function* () {
    // The reducer handles these two actions directly, so the action itself serves as the change
    // and no success action is needed.
    yield* edit([action], () => send(restApiClient.updateTag, tagId, fields));
  });
}

function* onTagAttach({ payload }: TagsAction<"onTagAttach">): Workflow {
  const { objectId, tagId } = payload;
  yield* trackRequest(
    "attachTagToTask",
    tagId,
    function* () {
      // Despite its name, this action is built before the request is sent, since `edit` needs it
      // as the change to the store.
      const attached = tagsActions.onTagAttachSuccess(successResult("onTagAttachSuccess", payload));
      yield* edit([attached], () => send(restApiClient.attachTagToTask, objectId, tagId));
      UserTracker.track(UserTrackerEvent.cardEdited, { what: "tag-added" });
    },
    { data: { tagId } },
  );
}

function* onTagDetach({ payload }: TagsAction<"onTagDetach">): Workflow {
  const { objectId, tagId } = payload;
  yield* trackRequest(
    "detachTagFromTask",
    tagId,
    function* () {
      const detached = tagsActions.onTagDetachSuccess(successResult("onTagDetachSuccess", payload));
      yield* edit([detached], () => send(restApiClient.detachTagFromTask, objectId, tagId));
    },
    { data: payload },
  );
}

/** Attaches the tag with this name to a card. Creates the tag first if it does not exist. */
function* onTagAssign({ payload: { objectId, name } }: TagsAction<"onTagAssign">): Workflow {
  try {
    const tag = yield* select(tagsSelectors.selectTagByName, { name });
    // The id is fixed before the tag exists, so that creating and attaching refer to the same tag.
    const tagId = tag?.id ?? generateUuid("tag");
    // `yield*` runs the creation to its end before the attach action is dispatched. Dispatching
    // `onTagCreate` instead would not wait for it.
    if (!tag) yield* onTagCreate(tagsActions.onTagCreate({ id: tagId, name }));
    yield* put(tagsActions.onTagAttach(objectId, tagId));
  } catch (error) {
    reportError(error, { objectId, name });
  }
}
