import { MoreVerticalIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { HeaderButton, headerButtonStyles } from "./HeaderButton";

interface MoreHeaderButtonProps {
  readonly label: string;
  readonly onPress: () => void;
}

/** Button with three dots, at the right of a screen's header. */
export const MoreHeaderButton = ({ label, onPress }: MoreHeaderButtonProps) => (
  <HeaderButton
    label={label}
    icon={
      <MoreVerticalIcon
        svgProps={{ style: headerButtonStyles.moreVerticalIcon }}
        currentColor={colors.whiteTwoColor}
      />
    }
    onPress={onPress}
  />
);
