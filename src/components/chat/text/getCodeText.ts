import type { MarkdownNode } from "@/models/chat/text/chatMarkdown";

export type CodeNode = Extract<MarkdownNode, { type: "codeBlock" | "inlineCode" }>;

/** Code as it is shown: without its fences, the line breaks beside them and single empty lines. */
export const getCodeText = ({ type, content }: CodeNode): string =>
  type === "inlineCode"
    ? content
    : content
        .slice(3, -3)
        .replaceAll("\n\n", "\n")
        .replace(/^\n|\n$/g, "");
