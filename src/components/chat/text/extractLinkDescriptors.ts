import type { MarkdownNode, MarkdownNodes } from "@/models/chat/text/chatMarkdown";
import { isUrl } from "@/models/chat/text/markdownEntities";
import { getCodeText } from "./getCodeText";
import { isInternalLink } from "./links";

/** Returns the URLs in a text that get a preview, without duplicates. */
export const extractLinkDescriptors = (nodes: MarkdownNodes): readonly string[] => [
  ...new Set(nodes.flatMap(findUrls).filter(isUrl)),
];

function findUrls(node: MarkdownNode): readonly string[] {
  switch (node.type) {
    case "link":
      return isInternalLink(node.target) ? [] : [node.target];
    case "image":
      return [node.target];
    case "codeBlock":
    case "inlineCode":
      return [getCodeText(node)];
    case "paragraph":
    case "blockQuote":
    case "em":
    case "strong":
    case "del":
      return node.content.flatMap(findUrls);
    default:
      return [];
  }
}
