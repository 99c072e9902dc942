import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { i18n } from "@/i18n/i18nSetup";
import { AccessForbidden } from "./AccessForbidden";
import { selectCardDetailsState, selectCardScreenState } from "./cardScreenState";
import { useCardScreenState } from "./useCardScreenState";

interface CardAccessBoundaryProps {
  readonly taskId: string;
  /** Whether to hide the screen until the card's description is loaded. */
  readonly needsDetails?: boolean;
  readonly children: ReactNode;
}

/** Shows a card's screen, or the reason why the user can't open the card. */
export function CardAccessBoundary({
  taskId,
  needsDetails = false,
  children,
}: CardAccessBoundaryProps) {
  const { screenState, onRetry } = useCardScreenState(
    taskId,
    needsDetails ? selectCardDetailsState : selectCardScreenState,
  );
  switch (screenState) {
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
