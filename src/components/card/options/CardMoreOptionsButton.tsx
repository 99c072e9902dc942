import { HeaderButton, headerButtonStyles } from "@/components/common/header/HeaderButton";
import { MoreVerticalIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { useCardOptionsVisibility } from "./useCardOptions";

/** Opens the options of a card, at the right of an iPhone's header. */
export function CardMoreOptionsButton() {
  const { isVisible, onChangeVisibility } = useCardOptionsVisibility();
  return (
    <HeaderButton
      label={i18n.t("Card options")}
      icon={
        <MoreVerticalIcon
          svgProps={{ style: headerButtonStyles.moreVerticalIcon }}
          currentColor={colors.whiteTwoColor}
        />
      }
      onPress={() => onChangeVisibility(!isVisible)}
    />
  );
}
