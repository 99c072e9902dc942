import type { MarkdownNode } from "@/models/chat/text/chatMarkdown";

export type CodeNode = Extract<MarkdownNode, { type: "codeBlock" | "inlineCode" }>;

/** Removes the backticks of code, the line breaks next to them, and single empty lines. */
export const getCodeText = ({ type, content }: CodeNode): string =>
  type === "inlineCode"
    ? content
    : content
        .slice(3, -3)
        .replaceAll("\n\n", "\n")
        .replace(/^\n|\n$/g, "");
