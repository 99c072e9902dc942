import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { i18n } from "@/i18n/i18nSetup";
import { AccessForbidden } from "./AccessForbidden";
import { selectCardDetailsOpening, selectCardOpening } from "./cardOpening";
import { useCardOpening } from "./useCardOpening";

interface CardGateProps {
  readonly taskId: string;
  /** Whether to hide the screen until the card's description is loaded. */
  readonly needsDetails?: boolean;
  readonly children: ReactNode;
}

/**
 * Shows a card's screen if the user has access to the card. Otherwise shows why the card can't be
 * opened.
 */
export function CardGate({ taskId, needsDetails = false, children }: CardGateProps) {
  const { opening, onRetry } = useCardOpening(
    taskId,
    needsDetails ? selectCardDetailsOpening : selectCardOpening,
  );
  switch (opening) {
    case "loading":
      return <ColoredLoader objectId={taskId} containerStyles={styles.loader} />;
    case "open":
      return children;
    case "forbidden":
      return <AccessForbidden />;
    case "failed":
      return <FailurePlaceholder text={i18n.t("We can't load this card.")} onPress={onRetry} />;
  }
}

const styles = StyleSheet.create({ loader: { flex: 1, justifyContent: "center" } });
