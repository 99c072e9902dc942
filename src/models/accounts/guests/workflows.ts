import { VendaroClient } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { cps, put, select, takeEvery, type Workflow } from "@/store/effects";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities } from "@/store/records";
import { trackFetch } from "@/store/requests/trackRequest";
import { guestsActions } from "./actions";
import { GuestInProject } from "./GuestInProject";

const { restApiClient } = VendaroClient;

/** Fetches which spaces the guests of the workspace can see. */
export function* guestsWorkflows(): Workflow {
  yield* takeEvery(guestsActions.onInit, onInit);
}

function* onInit(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const data = { organizationId };
  const requestType = "getOrganizationProjectsGuestInProject";
  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const response = yield* cps(restApiClient[requestType], organizationId);
      const guests = getMapOfRecords(parseEntities(response), (guest) =>
        GuestInProject.from(guest),
      );
      yield* put(guestsActions.onBatchGuestInProject(guests));
    },
    { data, isVital: true },
  );
}
