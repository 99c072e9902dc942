import { useMemo } from "react";
import { limitCombiningMarks } from "@/i18n/limitCombiningMarks";
import { getAST, type MarkdownNodes as Nodes } from "@/models/chat/text/chatMarkdown";
import { unescapeMessageText } from "@/models/chat/text/escapes";
import { MarkdownNodes } from "./MarkdownNodes";

interface MarkdownMessageProps {
  readonly text: string;
  readonly onLongPressLink?: (() => void) | undefined;
}

/** Shows a text with Markdown, such as a message or the description of a card. */
export const MarkdownMessage = ({ text, onLongPressLink }: MarkdownMessageProps) => (
  <MarkdownNodes nodes={useMarkdownNodes(text)} onLongPressLink={onLongPressLink} />
);

export const useMarkdownNodes = (text: string) => useMemo(() => parseMarkdown(text), [text]);

/** Matches a mention and two space characters. The app adds the second one to sent messages. */
const doubleSpaceAfterMention = /(<[@!][^ <>]+>) {2}/g;

/** A text with more nodes is shown without formatting, because it would render too slowly. */
export const MAX_TEXT_NODES = 1000;

function parseMarkdown(written: string): Nodes {
  const text = limitCombiningMarks(
    unescapeMessageText(written.replace(doubleSpaceAfterMention, "$1 ")),
  );
  const nodes = getAST(text);
  return countNodes(nodes) > MAX_TEXT_NODES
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
