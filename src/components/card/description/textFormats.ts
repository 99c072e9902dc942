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
  const selectedText = text.slice(start, end);
  const [opening, closing] = getMarkdownDelimiters(mark, selectedText);
  return {
    text: text.slice(0, start) + opening + selectedText + closing + text.slice(end),
    selection: { start: start + opening.length, end: end + opening.length },
  };
}

const delimiters = { Bold: "*", Italic: "_", Underline: "__", Strikethrough: "~", Code: "`" };

function getMarkdownDelimiters(
  mark: TextFormat,
  selectedText: string,
): readonly [opening: string, closing: string] {
  const isCodeBlock = mark === "Code" && selectedText.includes("\n");
  return isCodeBlock ? ["```\n", "\n```"] : [delimiters[mark], delimiters[mark]];
}
