import { LinkPreview } from "@/components/chat/linkPreview/LinkPreview";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import type { MessageText as Content } from "@/models/chat/text/richText";
import { useSelector } from "@/store/views";
import { extractLinkDescriptors } from "./extractLinkDescriptors";
import { useMarkdownNodes } from "./MarkdownMessage";
import { MarkdownNodes } from "./MarkdownNodes";
import { RichTextMessage } from "./RichTextMessage";

interface MessageTextProps {
  readonly messageId: string;
  /** Text to show if the message is not in the store. */
  readonly text?: Content | undefined;
  readonly shouldRenderLinkPreview?: boolean;
  readonly onLongPressLink?: (() => void) | undefined;
}

/** Shows the text of a message, and previews of the linked pages below it. */
export function MessageText({ messageId, text = "", ...props }: MessageTextProps) {
  const known = useSelector((state) => messagesSelectors.selectMessageText(state, { messageId }));
  const content = known || text;
  return typeof content === "string" ? (
    <MarkdownText messageId={messageId} text={content} {...props} />
  ) : (
    <RichTextMessage text={content} />
  );
}

interface MarkdownTextProps extends MessageTextProps {
  readonly text: string;
}

function MarkdownText({
  messageId,
  text,
  shouldRenderLinkPreview = true,
  onLongPressLink,
}: MarkdownTextProps) {
  const nodes = useMarkdownNodes(text);
  const urls = shouldRenderLinkPreview ? extractLinkDescriptors(nodes) : [];
  return (
    <>
      <MarkdownNodes nodes={nodes} onLongPressLink={onLongPressLink} />
      {urls.map((url) => (
        <LinkPreview key={url} url={url} messageId={messageId} onLongPress={onLongPressLink} />
      ))}
    </>
  );
}
