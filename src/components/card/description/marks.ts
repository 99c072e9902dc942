/**
 * Range of selected text. If nothing is selected, `start` and `end` are both the cursor's position.
 */
export interface Selection {
  readonly start: number;
  readonly end: number;
}

export type MarkName = "Bold" | "Italic" | "Underline" | "Strikethrough" | "Code";

/**
 * Puts Markdown characters around the selected text, such as `*` for bold. The text stays selected.
 */
export function surroundSelection(text: string, { start, end }: Selection, mark: MarkName) {
  const [startToken, endToken] = findTokens(mark, text.slice(start, end));
  return {
    text: text.slice(0, start) + startToken + text.slice(start, end) + endToken + text.slice(end),
    selection: { start: start + startToken.length, end: end + startToken.length },
  };
}

const tokens = { Bold: "*", Italic: "_", Underline: "__", Strikethrough: "~", Code: "`" };

function findTokens(mark: MarkName, selectedText: string): readonly [start: string, end: string] {
  const isCodeBlock = mark === "Code" && selectedText.includes("\n");
  return isCodeBlock ? ["```\n", "\n```"] : [tokens[mark], tokens[mark]];
}
