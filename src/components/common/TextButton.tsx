import { TouchableOpacity, type StyleProp, type TextStyle } from "react-native";
import { Text } from "./Text";

interface TextButtonProps {
  readonly text: string;
  /** Of the text, whose box is the whole button. */
  readonly style?: StyleProp<TextStyle>;
  readonly onPress: () => void;
}

export const TextButton = ({ text, style, onPress }: TextButtonProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => onPress()}>
    <Text style={style}>{text}</Text>
  </TouchableOpacity>
);
