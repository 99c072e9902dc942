import { useEffect, useState } from "react";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { linkPreviewSelectors } from "@/models/chat/linkPreviews/selectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { isFileAnAudio, isFileAnImage, isFileAVideo } from "./fileExtensions";

/** Returns the preview data of a linked page. Fetches this data when the link is first shown. */
export function useLinkPreview(url: string, messageId: string) {
  const store = useStore();
  const dispatch = useDispatch();
  const page = useSelector((state) =>
    linkPreviewSelectors.selectLinkPreviewData(state, { targetUrl: url }),
  );
  const isLinkPreviewEnabled = useSelector((state) =>
    messagesSelectors.selectMessageIsLinkPreviewEnabled(state, { messageId }),
  );
  const [hasValidImage, setHasValidImage] = useState(true);

  useEffect(() => {
    // Read the newest state: another link to this page may have fetched the data since the render.
    const shouldFetch = requestSelectors.selectIsRequestRepeatable(store.getState(), {
      requestType: "getLinkMetadata",
      objectId: url,
    });
    const isMedia = isFileAnImage(url) || isFileAnAudio(url) || isFileAVideo(url);
    if (shouldFetch && !isMedia && isLinkPreviewEnabled) {
      dispatch(linkPreviewActions.onFetchLinkMetadata(url));
    }
    // oxlint-disable-next-line react/exhaustive-deps -- fetch only when the link is first shown
  }, []);

  const imageUrl = page?.image ?? (isFileAnImage(url) ? url : undefined);
  return {
    page,
    isLinkPreviewEnabled,
    imageUrl: hasValidImage ? imageUrl : undefined,
    /** Hides an image that can't be loaded, such as a web page whose URL ends with ".ai". */
    onImageError: () => setHasValidImage(false),
  };
}
