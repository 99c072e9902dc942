import { VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { cps, takeEvery, type Workflow } from "@/store/effects";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackFetch } from "@/store/requests/trackRequest";
import { linkPreviewActions } from "./actions";

const { restApiClient } = VendaroClient;

/** Fetches the titles, descriptions and images for the previews of links. */
export function* linkPreviewWorkflows(): Workflow {
  yield* takeEvery(linkPreviewActions.onFetchLinkMetadata, ({ payload: { targetUrl } }) =>
    trackFetch(
      "getLinkMetadata",
      targetUrl,
      function* () {
        const metadata = yield* cps(restApiClient.getLinkMetadata, targetUrl);
        return [linkPreviewActions.onFetchLinkMetadataSuccess(targetUrl, metadata)];
      },
      // Show no alert, because the message can be read without the preview.
      { isExpected: isPageNotFound, isFailureSilent: true },
    ),
  );
}

const isPageNotFound = (error: unknown) => hasErrorCode(error, ResponseCode.RESOURCE_NOT_FOUND);
