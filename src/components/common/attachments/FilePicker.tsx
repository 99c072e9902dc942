import type { ReactNode } from "react";
import { reportError } from "@/client/reportError";
import type { PickedFile } from "@/models/chat/files/File";
import { pickDocuments } from "@/platform/documentPicker";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { createActionResult } from "@/store/results/createActionResult";
import { useDispatch } from "@/store/views";

interface FilePickerProps {
  readonly onUploadFiles: (files: readonly PickedFile[]) => void;
  /** Renders the element that calls `openFilePicker` when it is pressed. */
  readonly children: (openFilePicker: () => void) => ReactNode;
}

export function FilePicker({ onUploadFiles, children }: FilePickerProps) {
  const dispatch = useDispatch();

  const pickFiles = async () => {
    const documents = await pickDocuments();
    if (documents.length > 0) onUploadFiles(documents);
  };
  const showFailure = (error: unknown) => {
    reportError(error);
    const { humanMessage } = createActionResult({ code: "FilesModel/onUploadFileFailure" });
    dispatch(popUpAlertsActions.onAddAlert({ humanMessage }));
  };

  return children(() => void pickFiles().catch(showFailure));
}
