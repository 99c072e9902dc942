import { useMemo } from "react";
import { getAST } from "@/models/chat/text/chatMarkdown";
import { unescapeMessageText } from "@/models/chat/text/escapes";
import { MarkdownNodes } from "./MarkdownNodes";

interface MarkdownMessageProps {
  readonly text: string;
  readonly onLongPressLink?: (() => void) | undefined;
}

/** A text with markup: a message, the description of a card. */
export const MarkdownMessage = ({ text, onLongPressLink }: MarkdownMessageProps) => (
  <MarkdownNodes nodes={useMarkup(text)} onLongPressLink={onLongPressLink} />
);

export const useMarkup = (text: string) => useMemo(() => getAST(unescapeMessageText(text)), [text]);
