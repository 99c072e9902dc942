import { VendaroClient } from "../../client/serviceContainer";
import { ServiceError } from "../../client/serviceErrors";
import { appActions } from "../../store/app/actions";
import { cps, put, takeLatest, type Workflow } from "../../store/effects";

const { restApiClient, userContext } = VendaroClient;

/** Loads what the app needs after a start. */
function* onInit(): Workflow {
  const person = yield* fetchCurrentUser();
  if (person) userContext.setUserId(person.id);
  yield* put(
    appActions.onInitSuccess({ isOk: true, code: "onInitSuccess", data: null, humanMessage: null }),
  );
}

function* fetchCurrentUser(): Workflow<{ id: string } | null> {
  try {
    return (yield* cps(restApiClient.getCurrentUser)) as { id: string };
  } catch (error) {
    if (error instanceof ServiceError) return null;
    throw error;
  }
}

export function* appWorkflows(): Workflow {
  yield* takeLatest(appActions.onInit, onInit);
}
