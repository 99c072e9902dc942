import { useMemo } from "react";
import { withFewMarks } from "@/i18n/marks";
import { getAST, type MarkdownNodes as Nodes } from "@/models/chat/text/chatMarkdown";
import { unescapeMessageText } from "@/models/chat/text/escapes";
import { MarkdownNodes } from "./MarkdownNodes";

interface MarkdownMessageProps {
  readonly text: string;
  readonly onLongPressLink?: (() => void) | undefined;
}

/** Shows a text with Markdown, such as a message or the description of a card. */
export const MarkdownMessage = ({ text, onLongPressLink }: MarkdownMessageProps) => (
  <MarkdownNodes nodes={useMarkup(text)} onLongPressLink={onLongPressLink} />
);

export const useMarkup = (text: string) => useMemo(() => parseDrawable(text), [text]);

/** When a message is sent, a second space is added after each mention. Don't show it. */
const doubledBlank = /(<[@!][^ <>]+>) {2}/g;

/** A text with more nodes, such as 30,000 emojis, renders too slowly. It becomes plain text. */
export const MOST_NODES = 1000;

function parseDrawable(written: string): Nodes {
  const text = withFewMarks(unescapeMessageText(written.replace(doubledBlank, "$1 ")));
  const nodes = getAST(text);
  return countNodes(nodes) > MOST_NODES
    ? [{ type: "paragraph", content: [{ type: "text", content: text }] }]
    : nodes;
}

const countNodes = (nodes: Nodes): number =>
  nodes.reduce(
    (count, node) =>
      count +
      1 +
      ("content" in node && typeof node.content !== "string" ? countNodes(node.content) : 0),
    0,
  );
