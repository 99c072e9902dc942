import { defineRecord, field, flag, oneOf, text, type RecordOf } from "@/store/records";
import { ExtensionNamespace, ExtensionType } from "./extensionEnums";

/** An extension as the service describes it. Whether a workspace has it on stands in its own table. */
export const Extension = defineRecord({
  id: field(text, ""),
  namespace: field(oneOf(ExtensionNamespace)),
  name: field(text),
  description: field(text),
  thumbnailUrl: field(text),
  type: field(oneOf(ExtensionType)),
  /** Offered to workspaces that choose extensions. */
  isInMarketplace: field(flag),
});
export type Extension = RecordOf<typeof Extension>;
