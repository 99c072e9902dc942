import type { StyleProp, TextStyle } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { colors } from "@/components/common/tokens/colors";
import type { HumanMessage } from "@/store/results/actionResult";

const colorByMessageKind = {
  error: colors.coralPinkTwoColor,
  warning: colors.mangoColor,
  success: colors.darkMintColor,
  information: undefined,
  notSet: undefined,
} as const;

interface HumanMessageTextProps {
  readonly humanMessage: HumanMessage;
  readonly customStyles?: StyleProp<TextStyle>;
}

/** Shows the result of an operation. The colour depends on the kind of message, such as "error". */
export const HumanMessageText = ({
  humanMessage: { text, kind },
  customStyles,
}: HumanMessageTextProps) => (
  <AlertText style={[{ color: colorByMessageKind[kind] }, customStyles]}>{text}</AlertText>
);
