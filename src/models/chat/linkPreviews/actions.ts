import { defineActions } from "@/store/actions";
import { LinkMetadata } from "./LinkMetadata";

export const linkPreviewActions = defineActions("LinkPreviewModel", {
  onFetchLinkMetadata: (targetUrl: string) => ({ targetUrl }),
  onFetchLinkMetadataSuccess: (targetUrl: string, data: unknown) => ({
    targetUrl,
    data: LinkMetadata.from(data),
  }),
});
