import { useEffect } from "react";
import { reportError } from "@/client/reportError";
import { MessageText } from "@/components/chat/text/MessageText";
import { Text } from "@/components/common/Text";
import type { NotificationType } from "@/models/notifications/notificationEnums";
import { getNotificationSentence } from "./getNotificationSentence";
import { SentenceView } from "./SentenceView";
import { useSentencePhrases } from "./useSentencePhrases";

/**
 * Describes a notification in a sentence, with links to the objects that it mentions. If the
 * notification is about a message, the message follows.
 */
export function NotificationText({ notificationId }: { readonly notificationId: string }) {
  const names = useSentencePhrases(notificationId);
  const sentence = getNotificationSentence(names);
  if (!sentence) return <UnknownNotification type={names.type} />;
  return (
    <>
      <SentenceView sentence={sentence} userName={names.userName} />
      {names.message && <MessageText {...names.message} />}
    </>
  );
}

/**
 * Notification types that were already reported as unsupported. Each type is reported only once,
 * even if the list renders many such notifications.
 */
const reportedTypes = new Set<unknown>();

function UnknownNotification({ type }: { readonly type: NotificationType | null | undefined }) {
  useEffect(() => {
    if (reportedTypes.has(type)) return;
    reportedTypes.add(type);
    reportError(new Error(`Unimplemented notification type: ${type}`));
  }, [type]);
  return <Text>NOTIFICATION TEXT</Text>;
}
