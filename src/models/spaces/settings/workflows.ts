import { VendaroClient } from "@/client/serviceContainer";
import { edit, send } from "@/store/edits/edit";
import { cps, select, takeEvery, type Workflow } from "@/store/effects";
import { isObject } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import {
  projectsSettingsActions as actions,
  type ProjectsSettingsAction,
  type UserProjectSettings,
} from "./actions";

const { restApiClient } = VendaroClient;

/** Fetches and saves the user's settings for a space. Only the web client uses them. */
export function* projectsSettingsWorkflows(): Workflow {
  yield* takeEvery(actions.onUpdateUserProjectSettings, onUpdateUserProjectSettings);
  yield* takeEvery(actions.onFetchUserProjectSettings, onFetchUserProjectSettings);
}

function* onFetchUserProjectSettings({
  payload: { projectId },
}: ProjectsSettingsAction<"onFetchUserProjectSettings">): Workflow {
  const request = { requestType: "getUserProjectSettings", objectId: projectId } as const;
  if (!(yield* select(requestSelectors.selectIsRequestRepeatable, request))) return;
  yield* trackFetch(
    request.requestType,
    projectId,
    function* () {
      const response = yield* cps(restApiClient.getUserProjectSettings, null, projectId);
      if (!isObject(response)) return [];
      const settings = normalizeUserProjectSettingsDataFromAPI(response);
      return [actions.onFetchUserProjectSettingsSuccess(projectId, settings)];
    },
    { data: { projectId } },
  );
}

/** Removes the ids of the user and the space from the response, so that only settings remain. */
const normalizeUserProjectSettingsDataFromAPI = ({
  userId: _userId,
  projectId: _projectId,
  ...settings
}: Readonly<Record<string, unknown>>): UserProjectSettings => settings;

function* onUpdateUserProjectSettings(
  action: ProjectsSettingsAction<"onUpdateUserProjectSettings">,
): Workflow {
  const { projectId, userProjectSettings } = action.payload;
  yield* trackRequest(
    "updateUserProjectSettings",
    projectId,
    function* () {
      yield* edit([action], () =>
        send(restApiClient.setUserProjectSettings, null, projectId, userProjectSettings),
      );
    },
    { data: action.payload, isFailureSilent: true },
  );
}
