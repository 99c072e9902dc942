import type { MarkdownNode } from "./chatMarkdown";

/** Adds to the lists who is mentioned in a piece of a text, and by which words whole groups are. */
export function extractMentionAndHailsFromMessageNode(
  node: MarkdownNode,
  mentionedUserIds: string[],
  hails: string[],
): void {
  if (node.type === "mention") mentionedUserIds.push(node.userId);
  else if (node.type === "hail") hails.push(node.content);
  else if ("content" in node && typeof node.content !== "string") {
    for (const inner of node.content) {
      extractMentionAndHailsFromMessageNode(inner, mentionedUserIds, hails);
    }
  }
}
