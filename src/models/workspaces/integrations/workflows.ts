import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, takeEvery, type Workflow } from "@/store/effects";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { integrationsActions, type IntegrationsAction } from "./actions";
import { IntegrationStatus } from "./Integration";

const { restApiClient } = VendaroClient;

/** Starts, fetches and confirms integrations. Only the web client dispatches these actions. */
export function* integrationsWorkflows(): Workflow {
  yield* takeEvery(integrationsActions.onInit, onInit);
  yield* takeEvery(integrationsActions.onStartIntegration, onStartIntegration);
  yield* takeEvery(integrationsActions.onFetchIntegrations, onFetchIntegrations);
  yield* takeEvery(integrationsActions.onConfirmIntegrationsStatus, onConfirmIntegrationsStatus);
}

function* onInit(): Workflow {
  yield* put(integrationsActions.onFetchIntegrations());
}

function* onStartIntegration({ extensionId }: IntegrationsAction<"onStartIntegration">): Workflow {
  const namespace = yield* select(extensionsSelectors.selectExtensionName, { extensionId });
  const { userId, organizationId } = yield* select(selectCurrentIds);
  const { IN_PROGRESS } = IntegrationStatus;
  const { onSetIntegrationStatus } = integrationsActions;
  const started = onSetIntegrationStatus(organizationId, userId, extensionId, IN_PROGRESS);
  try {
    yield* edit([started], () => cps(restApiClient.startIntegration, extensionId, organizationId), {
      revertOnFailure: true,
    });
    const text = i18n.t('Started integration: "{{namespace}}"', { namespace });
    const alert = createAlertContent(HumanMessageKind.information, text);
    yield* put(popUpAlertsActions.onAddAlert(alert, "onStartIntegrationSuccess"));
  } catch (error) {
    reportError(error);
    const text = i18n.t('Failed to start integration: "{{namespace}}"', { namespace });
    const alert = createAlertContent(HumanMessageKind.error, text);
    yield* put(popUpAlertsActions.onAddAlert(alert, "onStartIntegrationFailure"));
  }
}

function* onFetchIntegrations(): Workflow {
  yield* trackFetch("fetchIntegrations", null, function* () {
    const { organizationId } = yield* select(selectCurrentIds);
    const integrations = yield* cps(restApiClient.fetchIntegrations, organizationId);
    yield* put(integrationsActions.onBatchIntegrations(integrations));
  });
}

function* onConfirmIntegrationsStatus({
  extensionIds,
}: IntegrationsAction<"onConfirmIntegrationsStatus">): Workflow {
  yield* trackRequest("confirmIntegrations", null, function* () {
    const { userId, organizationId } = yield* select(selectCurrentIds);
    yield* send(restApiClient.confirmIntegrationsStatus, organizationId, extensionIds);
    const { onConfirmIntegrationsStatusSuccess } = integrationsActions;
    yield* put(onConfirmIntegrationsStatusSuccess(organizationId, userId, extensionIds));
  });
}
