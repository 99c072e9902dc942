import { defineRecord, field, flag, oneOf, text, type RecordOf } from "@/store/records";
import { ExtensionNamespace, ExtensionType } from "./extensionEnums";

/** An optional feature. `isExtensionEnabledForOrganization` stores whether a workspace uses it. */
export const Extension = defineRecord({
  id: field(text, ""),
  namespace: field(oneOf(ExtensionNamespace)),
  name: field(text),
  description: field(text),
  thumbnailUrl: field(text),
  type: field(oneOf(ExtensionType)),
  /** Whether the extension is in the list of extensions that users can enable. */
  isInMarketplace: field(flag),
});
export type Extension = RecordOf<typeof Extension>;
