import { MoreHeaderButton } from "@/components/common/header/MoreHeaderButton";
import { i18n } from "@/i18n/i18nSetup";
import { useCardOptionsVisibility } from "./useCardOptions";

/** Button in the header that opens the options of a card on iOS. */
export function CardMoreOptionsButton() {
  const { isVisible, onChangeVisibility } = useCardOptionsVisibility();
  return (
    <MoreHeaderButton
      label={i18n.t("Card options")}
      onPress={() => onChangeVisibility(!isVisible)}
    />
  );
}
