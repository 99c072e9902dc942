import { VendaroClient } from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { cps, takeEvery, type Workflow } from "@/store/effects";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackFetch } from "@/store/requests/trackRequest";
import { linkPreviewActions } from "./actions";

const { restApiClient } = VendaroClient;

/** Asks the service how the pages behind links present themselves. */
export function* linkPreviewWorkflows(): Workflow {
  yield* takeEvery(linkPreviewActions.onFetchLinkMetadata, ({ payload: { targetUrl } }) =>
    trackFetch(
      "getLinkMetadata",
      targetUrl,
      function* () {
        const metadata = yield* cps(restApiClient.getLinkMetadata, targetUrl);
        return [linkPreviewActions.onFetchLinkMetadataSuccess(targetUrl, metadata)];
      },
      // The person only reads: without a preview nothing is missing.
      { isExpected: isUnknownPage, isFailureSilent: true },
    ),
  );
}

const isUnknownPage = (error: unknown) => isRefusal(error, ResponseCode.RESOURCE_NOT_FOUND);
