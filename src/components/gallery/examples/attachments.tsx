/*
 * Shows picking, uploading, previewing and downloading files. Picked files live in local state,
 * while the progress bar and the image preview depend on the shared store: the bar names
 * "plan.pdf", the upload that the example store starts and sets to 50.
 */
import { View } from "react-native";
import { withFileDownload } from "@/components/common/attachments/fileDownload";
import { FilePicker } from "@/components/common/attachments/FilePicker";
import { ImagePreviewModal } from "@/components/common/attachments/ImagePreviewModal";
import { UploadProgressBar } from "@/components/common/attachments/UploadProgressBar";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";
import type { PickedFile } from "@/models/chat/files/File";
import { modalsActions, ModalType } from "@/store/modals/actions";
import { useDispatch } from "@/store/views";

/**
 * Wrapped once at module level, so the component type stays the same between renders. The download
 * is the current page itself, which needs no extra file, and the name has a space in it.
 */
const DownloadButton = withFileDownload(({ onDownloadFile }) => (
  <TextButton
    text="Download file"
    onPress={() => onDownloadFile("my page.html", window.location.href)}
  />
));

/**
 * Typed as a number because that is what React Native's bundler returns for an image.
 */
const splashImage: number = require("../../../../commonAssets/app/splash.png");

/**
 * Opens the preview without a direct link to it: the button dispatches to the store, and the
 * ImagePreviewModal rendered beside it shows the result.
 */
function PreviewButton() {
  const dispatch = useDispatch();
  // In a browser, `require` returns an image's URL instead of a number.
  const fileUrl = new URL(String(splashImage), window.location.href).href;
  // The modal type and the image's URL travel together in one action, so the button keeps no open
  // state of its own.
  const open = () =>
    dispatch(modalsActions.onOpenModal(ModalType.MOBILE_IMAGE_VIEW_MODAL, { fileUrl }));
  return <TextButton text="Open" onPress={open} />;
}

export const attachmentExamples: readonly ComponentExamples[] = [
  {
    file: "attachments/FilePicker",
    states: {
      "opened by a button": (
        <WithState<readonly PickedFile[]> initial={[]}>
          {(files, setFiles) => (
            <>
              <FilePicker onUploadFiles={setFiles}>
                {(openFilePicker) => <TextButton text="Browse" onPress={openFilePicker} />}
              </FilePicker>
              {files.map(({ uri, name, type, size, width, height }) => (
                <Text key={uri}>{JSON.stringify({ name, type, size, width, height })}</Text>
              ))}
            </>
          )}
        </WithState>
      ),
    },
  },
  {
    file: "attachments/UploadProgressBar",
    states: {
      "below the header of a screen": (
        <View style={{ height: 80 }}>
          <UploadProgressBar fileName="plan.pdf" />
        </View>
      ),
    },
  },
  {
    file: "attachments/ImagePreviewModal",
    states: {
      "opened through the store": (
        <>
          <PreviewButton />
          <ImagePreviewModal />
        </>
      ),
    },
  },
  {
    file: "attachments/fileDownload",
    states: { "started by a button": <DownloadButton /> },
  },
];
