import type { ComponentType } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { format as writeDate } from "@/i18n/dateUtils";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useSelector } from "@/store/views";

interface DateProps {
  /** Milliseconds since 1970. */
  readonly timestamp: number;
  readonly style?: StyleProp<TextStyle>;
}

interface PatternProps {
  readonly format: string;
}

/** Tells a view the pattern in which it writes dates: its own, or else the signed-in person's. */
export const withUserDateFormat = <Props extends object>(
  View: ComponentType<Props & PatternProps>,
) =>
  function ViewWithDateFormat(props: Props & Partial<PatternProps>) {
    const userFormat = useSelector(usersSelectors.selectCurrentUserDateFormat);
    return <View {...props} format={props.format || userFormat} />;
  };

export const FormattedDate = withUserDateFormat(
  ({ timestamp, format, style }: DateProps & PatternProps) => (
    <Text style={style}>{writeDate(timestamp, format)}</Text>
  ),
);
