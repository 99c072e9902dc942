import type { ComponentType } from "react";
import { isHttpUrl } from "@/client/isHttpUrl";
import { reportError } from "@/client/reportError";
import { i18n } from "@/i18n/i18nSetup";
import { downloadFile } from "@/platform/downloadFile";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { HumanMessageKind } from "@/store/results/actionResult";
import { useDispatch } from "@/store/views";

type FileDownloadProps = ReturnType<typeof useFileDownload>;

/** Returns a function that downloads a file to the device. Alerts show the result. */
export function useFileDownload() {
  const dispatch = useDispatch();
  const showAlert = (kind: HumanMessageKind, text: string) =>
    dispatch(popUpAlertsActions.onAddAlert(createAlertContent(kind, text)));

  const download = async (fileName: string, fileUrl: string) => {
    if (!isHttpUrl(fileUrl)) throw new Error("A file has no web address");
    showAlert(HumanMessageKind.information, i18n.t("Downloading file..."));
    const isAmongDownloads = await downloadFile(fileName, fileUrl);
    if (isAmongDownloads)
      showAlert(HumanMessageKind.success, i18n.t("File saved in your downloads"));
  };

  return {
    onDownloadFile: (fileName: string, fileUrl: string): void =>
      void download(fileName, fileUrl).catch((error: unknown) => {
        reportError(error);
        showAlert(
          HumanMessageKind.error,
          i18n.t("Something went wrong and we can’t download your file. Please try again later."),
        );
      }),
  };
}

/** Wraps a view and passes it the function from `useFileDownload`. */
export const withFileDownload = <Props extends object>(
  View: ComponentType<Props & FileDownloadProps>,
) =>
  function FileDownload(props: Props) {
    return <View {...props} {...useFileDownload()} />;
  };
