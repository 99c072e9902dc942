import type { ComponentType } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { format } from "@/i18n/dateUtils";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useSelector } from "@/store/views";

interface FormattedTimeProps {
  /** Time in milliseconds since 1970. */
  readonly timestamp: number;
  readonly style?: StyleProp<TextStyle>;
}

interface TimeFormatProps {
  readonly userTimeFormat: string;
}

interface UserTimeFormatProps {
  /** Format such as "HH:mm". Overrides the format that the user has chosen. */
  readonly format?: string;
  /** User whose chosen format is used. Without an ID, the app's default format is used. */
  readonly userId?: string;
}

/** Wraps a view and passes it a time format: the prop `format`, or else that of the given user. */
export const withUserTimeFormat = <Props extends object>(
  View: ComponentType<Props & TimeFormatProps>,
) =>
  function ViewWithTimeFormat(props: Props & UserTimeFormatProps) {
    const userTimeFormat = useSelector((state) =>
      usersSelectors.selectUserTimeFormat(state, { userId: props.userId }),
    );
    return <View {...props} userTimeFormat={props.format || userTimeFormat} />;
  };

export const FormattedTime = withUserTimeFormat(
  ({ timestamp, userTimeFormat, style }: FormattedTimeProps & TimeFormatProps) => (
    <Text style={style}>{format(timestamp, userTimeFormat)}</Text>
  ),
);
