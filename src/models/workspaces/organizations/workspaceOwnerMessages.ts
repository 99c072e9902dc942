import { i18n } from "@/i18n/i18nSetup";
import { createHumanMessage, HumanMessageKind } from "@/store/results/actionResult";

const createErrorMessage = (text: string) =>
  createHumanMessage({ kind: HumanMessageKind.error, text });

export const workspaceOwnerArchiveError = createErrorMessage(
  i18n.t("Only workspace owner can archive this workspace"),
);
export const workspaceOwnerUnarchiveError = createErrorMessage(
  i18n.t("Only workspace owner can unarchive this workspace"),
);
