import { defineRecord, field, isObject, text, type RecordOf } from "@/store/records";
import { escapeMessageText } from "./escapes";
import { MentionType } from "./mentionEnums";

/** A document of the web client's editor: a list of operations, each of which inserts something. */
export interface RichText {
  readonly ops: readonly unknown[];
}

/** Text with markup, the only kind that the phone writes, or a document. */
export type MessageText = string | RichText;

/** A message's content as it is stored: the service gives documents as JSON text. */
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

const MentionBlot = defineRecord({
  type: field(text, ""),
  userId: field(text, ""),
  displayValue: field(text, ""),
  username: field(text),
  value: field(text),
});
type MentionBlot = RecordOf<typeof MentionBlot>;

/** What an operation inserts; of an emoji its code. */
type Insert =
  | { readonly kind: "text" | "emoji"; readonly text: string }
  | { readonly kind: "mention"; readonly mention: MentionBlot }
  | { readonly kind: "unknown" };

export function readInsert(operation: unknown): Insert {
  const insert = isObject(operation) ? operation.insert : undefined;
  if (!isObject(insert)) return { kind: "text", text: text(insert) ?? "" };
  if (isObject(insert.mention))
    return { kind: "mention", mention: MentionBlot.from(insert.mention) };
  if (isObject(insert.emoji)) return { kind: "emoji", text: text(insert.emoji.colons) ?? "" };
  return { kind: "unknown" };
}

/** How a mention in a document reads, without its "@". */
export const getMentionName = ({ username, value }: MentionBlot): string => username ?? value ?? "";

/** An operation as text with markup. */
export function extractTextFromOperation(operation: unknown, shouldEscape = true): string {
  const insert = readInsert(operation);
  if (insert.kind === "mention") return convertMentionBlotToPlainText(insert.mention);
  if (insert.kind === "unknown") return "";
  return shouldEscape ? escapeMessageText(insert.text) : insert.text;
}

export function convertMentionBlotToPlainText({
  type,
  userId,
  displayValue,
}: Pick<MentionBlot, "type" | "userId" | "displayValue">): string {
  if (type === MentionType.USER) return `<@${userId}>`;
  if (type === MentionType.HERE || type === MentionType.SPACE) return `<!${displayValue}>`;
  throw new Error(`Unsupported mention type ${type}`);
}

/** Whether nothing has been written into a document: its editor always keeps a last line break. */
export function isEmptyMessage({ ops: [first, ...others] }: RichText): boolean {
  const isLineBreak = isObject(first) && first.insert === "\n";
  return others.length === 0 && (first === undefined || isLineBreak);
}
