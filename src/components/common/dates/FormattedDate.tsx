import type { ComponentType } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { format as writeDate } from "@/i18n/dateUtils";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useSelector } from "@/store/views";

interface FormattedDateProps {
  /** Time in milliseconds since 1970. */
  readonly timestamp: number;
  readonly style?: StyleProp<TextStyle>;
}

interface DateFormatProps {
  readonly format: string;
}

/** Wraps a view and passes it `format`, or by default the signed-in user's date format. */
export const withUserDateFormat = <Props extends object>(
  View: ComponentType<Props & DateFormatProps>,
) =>
  function ViewWithDateFormat(props: Props & Partial<DateFormatProps>) {
    const userFormat = useSelector(usersSelectors.selectCurrentUserDateFormat);
    return <View {...props} format={props.format || userFormat} />;
  };

export const FormattedDate = withUserDateFormat(
  ({ timestamp, format, style }: FormattedDateProps & DateFormatProps) => (
    <Text style={style}>{writeDate(timestamp, format)}</Text>
  ),
);
