import { defineRecord, field, isObject, text, type RecordOf } from "@/store/records";
import { escapeMessageText } from "./escapes";
import { MentionType } from "./mentionEnums";

/** Rich text from the web client's editor: operations that insert text, mentions or emojis. */
export interface RichText {
  readonly ops: readonly unknown[];
}

/** Text with markup, or rich text. This app only writes text with markup. */
export type MessageText = string | RichText;

/** Parses the content of a message from the service, which sends rich text as JSON. */
export function parseMessageText(content: string): MessageText {
  if (!/^\s*\{/.test(content)) return content;
  try {
    const document: unknown = JSON.parse(content);
    const ops = isObject(document) && Array.isArray(document.ops) ? document.ops : [];
    return ops.length > 0 ? { ops } : content;
  } catch {
    return content;
  }
}

const MentionData = defineRecord({
  type: field(text, ""),
  userId: field(text, ""),
  displayValue: field(text, ""),
  username: field(text),
  value: field(text),
});
type MentionData = RecordOf<typeof MentionData>;

/** Content that an operation inserts. For an emoji, `text` is its code. */
type Insert =
  | { readonly kind: "text" | "emoji"; readonly text: string }
  | { readonly kind: "mention"; readonly mention: MentionData }
  | { readonly kind: "unknown" };

export function parseInsert(operation: unknown): Insert {
  const insert = isObject(operation) ? operation.insert : undefined;
  if (!isObject(insert)) return { kind: "text", text: text(insert) ?? "" };
  if (isObject(insert.mention))
    return { kind: "mention", mention: MentionData.from(insert.mention) };
  if (isObject(insert.emoji)) return { kind: "emoji", text: text(insert.emoji.colons) ?? "" };
  return { kind: "unknown" };
}

/** Returns the name in a mention, without the "@". */
export const getMentionName = ({ username, value }: MentionData): string => username ?? value ?? "";

/** Converts an operation to text with markup. */
export function extractTextFromOperation(operation: unknown, shouldEscape = true): string {
  const insert = parseInsert(operation);
  if (insert.kind === "mention") return convertMentionBlotToPlainText(insert.mention);
  if (insert.kind === "unknown") return "";
  return shouldEscape ? escapeMessageText(insert.text) : insert.text;
}

export function convertMentionBlotToPlainText({
  type,
  userId,
  displayValue,
}: Pick<MentionData, "type" | "userId" | "displayValue">): string {
  if (type === MentionType.USER) return `<@${userId}>`;
  if (type === MentionType.HERE || type === MentionType.SPACE) return `<!${displayValue}>`;
  throw new Error(`Unsupported mention type ${type}`);
}

/**
 * Whether rich text is empty. The editor always adds a line break at the end, which does not count.
 */
export function isEmptyMessage({ ops: [first, ...others] }: RichText): boolean {
  const isLineBreak = isObject(first) && first.insert === "\n";
  return others.length === 0 && (first === undefined || isLineBreak);
}
