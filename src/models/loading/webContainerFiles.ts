import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { tasksActions } from "@/models/cards/tasks/actions";
import { filesActions } from "@/models/chat/files/actions";
import { entitySelectors } from "@/models/live/entities/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { cps, select, type Workflow } from "@/store/effects";
import { paginationActions } from "@/store/pagination/actions";
import { paginationSelectors } from "@/store/pagination/selectors";
import { parseEntities, asObject, number, text } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch } from "@/store/requests/trackRequest";

const { restApiClient } = VendaroClient;

interface FilesRequest {
  /** Id of a card, space or conversation. */
  readonly containerId: string;
  readonly limit: number;
}

export function* onFetchContainerFilesIfDidNotFetchAlready(request: FilesRequest): Workflow {
  const isRepeatable = yield* select(requestSelectors.selectIsRequestRepeatable, {
    requestType: "fetchContainerFiles",
    objectId: request.containerId,
  });
  if (isRepeatable) yield* onFetchContainerFiles(request);
}

/** Fetches the next page of the files that are attached to a card, space or conversation. */
export function* onFetchContainerFiles({ containerId, limit }: FilesRequest): Workflow {
  const requestType = "fetchContainerFiles";
  const page = yield* select(paginationSelectors.selectPageLastNext, {
    requestType,
    objectId: containerId,
  });
  if (page === null) return;
  const type = yield* select(entitySelectors.selectContainerType, { entityId: containerId });
  const isCard = type === EntityType.TASK_DATA;
  const fetch = isCard ? restApiClient.fetchTaskFiles : restApiClient.fetchProjectFiles;

  yield* trackFetch(requestType, containerId, function* () {
    const { files, nextPage } = parseFilesPage(yield* cps(fetch, containerId, page, limit));
    const ids = files.map(({ id }) => id);
    return [
      filesActions.onBatchFilesData(files),
      isCard
        ? tasksActions.onBatchTaskFileIds(ids, containerId)
        : projectsActions.onBatchProjectFileIds(ids, containerId),
      paginationActions.onSetPageLastNext(requestType, containerId, nextPage),
    ];
  });
}

/** In some responses, `files` is not a list, but an object with the list and `nextPage`. */
function parseFilesPage(response: unknown) {
  const fields = asObject(response);
  const page = { ...fields, ...asObject(fields.files) };
  return {
    files: Object.values(page).flatMap(parseEntities),
    nextPage: text(page.nextPage) ?? number(page.nextPage) ?? null,
  };
}
