import { useWindowDimensions } from "react-native";
import { isHttpUrl } from "@/client/isHttpUrl";
import { messageLeftSize } from "@/components/chat/message/messageLeftSize";
import { metrics } from "@/components/common/tokens/metrics";
import { ImageSize } from "@/models/chat/files/imageEnums";
import {
  getScaledThumbnailDimension,
  getThumbnailUrl,
  isPhotoDimesionsNotNull,
} from "@/models/chat/files/imageUtils";
import { filesSelectors } from "@/models/chat/files/selectors";
import { modalsActions, ModalType } from "@/store/modals/actions";
import { useDispatch, useSelector } from "@/store/views";

interface ThumbnailOptions {
  readonly fileId: string;
  readonly maxSize: ImageSize;
  readonly isPreviewable: boolean;
  readonly onLongPress: () => void;
}

export function useImageThumbnail({
  fileId,
  maxSize,
  isPreviewable,
  onLongPress,
}: ThumbnailOptions) {
  const dispatch = useDispatch();
  const window = useWindowDimensions();
  const file = useSelector((state) => filesSelectors.selectFile(state, { fileId }));
  const fileUrl = file?.url && isHttpUrl(file.url) ? file.url : "";
  const photo = { width: file?.width, height: file?.height };
  const maxWidth = window.width - messageLeftSize - 4 * metrics.gridCellSize;
  return {
    name: file?.name,
    contentType: file?.contentType,
    fileUrl,
    thumbnailUrl: getThumbnailUrl(fileUrl, maxSize),
    tinyThumbnailUrl: getThumbnailUrl(fileUrl, ImageSize.TINY),
    size: getScaledThumbnailDimension(photo.width, photo.height, maxWidth, maxSize),
    // An image of unknown size has a box of the default size. Don't stretch the image to fill it.
    fit: isPhotoDimesionsNotNull(photo) ? ("fill" as const) : ("contain" as const),
    onPress: isPreviewable
      ? () =>
          void dispatch(modalsActions.onOpenModal(ModalType.MOBILE_IMAGE_VIEW_MODAL, { fileUrl }))
      : onLongPress,
  };
}
