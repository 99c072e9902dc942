/**
 * Range of selected text. If nothing is selected, `start` and `end` are both the cursor's position.
 */
export interface Selection {
  readonly start: number;
  readonly end: number;
}

export type TextFormat = "Bold" | "Italic" | "Underline" | "Strikethrough" | "Code";

/**
 * Puts Markdown characters around the selected text, such as `*` for bold. The text stays selected.
 */
export function formatSelectedText(text: string, { start, end }: Selection, mark: TextFormat) {
  const [startToken, endToken] = getMarkdownTokens(mark, text.slice(start, end));
  return {
    text: text.slice(0, start) + startToken + text.slice(start, end) + endToken + text.slice(end),
    selection: { start: start + startToken.length, end: end + startToken.length },
  };
}

const markdownTokens = { Bold: "*", Italic: "_", Underline: "__", Strikethrough: "~", Code: "`" };

function getMarkdownTokens(
  mark: TextFormat,
  selectedText: string,
): readonly [start: string, end: string] {
  const isCodeBlock = mark === "Code" && selectedText.includes("\n");
  return isCodeBlock ? ["```\n", "\n```"] : [markdownTokens[mark], markdownTokens[mark]];
}
