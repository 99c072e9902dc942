import { reportError } from "@/client/reportError";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { cps, put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tagsActions, type TagsAction } from "./actions";
import { tagsSelectors } from "./selectors";
import { Tag } from "./Tag";

const { restApiClient } = VendaroClient;

/** Fetches the tags of the workspace. Only the web client asks for the other steps. */
export function* tagsWorkflows(): Workflow {
  yield* takeLatest(tagsActions.onInit, onInit);
  yield* takeEvery(tagsActions.onTagCreate, onTagCreate);
  yield* takeEvery(tagsActions.onDeleteTag, onDeleteTag);
  yield* takeEvery(tagsActions.onUpdateTagName, ({ payload: { tagId, name } }) =>
    updateTag(tagId, { name }),
  );
  yield* takeEvery(tagsActions.onUpdateTagColor, ({ payload: { tagId, color } }) =>
    updateTag(tagId, { color }),
  );
  yield* takeEvery(tagsActions.onTagAttach, onTagAttach);
  yield* takeEvery(tagsActions.onTagDetach, onTagDetach);
  yield* takeEvery(tagsActions.onTagAssign, onTagAssign);
}

function* onInit(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("getOrganizationTags", organizationId, function* () {
    const tags = yield* cps(restApiClient.getOrganizationTags, organizationId);
    yield* put(tagsActions.onBatchTagsData(tags));
  });
}

/** A new tag without a colour takes one of these at random. */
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
const randomColor = () => tagsColors[Math.floor(Math.random() * tagsColors.length)] ?? "";

// What changes on the phone before the service agrees stays changed if it refuses.

function* onTagCreate({ payload }: TagsAction<"onTagCreate">): Workflow {
  const { id = generateUuid("tag"), name } = payload;
  yield* trackRequest(
    "createTag",
    id,
    function* () {
      const { organizationId } = yield* select(selectCurrentIds);
      const tag = Tag.make({ id, name, color: payload.color || randomColor(), organizationId });
      yield* put(tagsActions.onTagCreateSuccess(successResult("onTagCreateSuccess", { tag })));
      yield* cps(restApiClient.createTag, id, tag);
    },
    { data: { payload } },
  );
}

function* onDeleteTag({ payload: tagId }: TagsAction<"onDeleteTag">): Workflow {
  const data = { tagId };
  const isDeleted = yield* trackRequest(
    "deleteTag",
    tagId,
    function* () {
      yield* cps(restApiClient.deleteTag, tagId);
    },
    { data },
  );
  if (isDeleted)
    yield* put(tagsActions.onDeleteTagSuccess(successResult("onDeleteTagSuccess", data)));
}

function* updateTag(tagId: string, fields: Partial<Tag>): Workflow {
  yield* trackRequest("updateTag", tagId, function* () {
    yield* cps(restApiClient.updateTag, tagId, fields);
  });
}

function* onTagAttach({ payload }: TagsAction<"onTagAttach">): Workflow {
  const { objectId, tagId } = payload;
  yield* trackRequest(
    "attachTagToTask",
    tagId,
    function* () {
      yield* put(tagsActions.onTagAttachSuccess(successResult("onTagAttachSuccess", payload)));
      yield* cps(restApiClient.attachTagToTask, objectId, tagId);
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
      yield* put(tagsActions.onTagDetachSuccess(successResult("onTagDetachSuccess", payload)));
      yield* cps(restApiClient.detachTagFromTask, objectId, tagId);
    },
    { data: payload },
  );
}

/** Puts the tag of that name on a card, and makes it first where there is none. */
function* onTagAssign({ payload: { objectId, name } }: TagsAction<"onTagAssign">): Workflow {
  try {
    const tag = yield* select(tagsSelectors.selectTagByName, { name });
    const tagId = tag?.id ?? generateUuid("tag");
    if (!tag) yield* onTagCreate(tagsActions.onTagCreate({ id: tagId, name }));
    yield* put(tagsActions.onTagAttach(objectId, tagId));
  } catch (error) {
    reportError(error, { objectId, name });
  }
}
