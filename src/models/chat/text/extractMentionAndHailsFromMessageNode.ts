import type { MarkdownNode } from "./chatMarkdown";

/** Adds mentioned users to `mentionedUserIds`, and mentioned groups like "here" to `hails`. */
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
