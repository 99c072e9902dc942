import type { ComponentType } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { format } from "@/i18n/dateUtils";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useSelector } from "@/store/views";

interface TimeProps {
  /** Milliseconds since 1970. */
  readonly timestamp: number;
  readonly style?: StyleProp<TextStyle>;
}

interface PatternProps {
  readonly userTimeFormat: string;
}

interface UserTimeFormatProps {
  /** A pattern as in `DateFormat`, which wins over what anybody chose. */
  readonly format?: string;
  /** Whose choice counts: without it nobody's, not even that of the signed-in person. */
  readonly userId?: string;
}

/** Tells a view the pattern in which it writes times. */
export const withUserTimeFormat = <Props extends object>(
  View: ComponentType<Props & PatternProps>,
) =>
  function ViewWithTimeFormat(props: Props & UserTimeFormatProps) {
    const userTimeFormat = useSelector((state) =>
      usersSelectors.selectUserTimeFormat(state, { userId: props.userId }),
    );
    return <View {...props} userTimeFormat={props.format || userTimeFormat} />;
  };

export const FormattedTime = withUserTimeFormat(
  ({ timestamp, userTimeFormat, style }: TimeProps & PatternProps) => (
    <Text style={style}>{format(timestamp, userTimeFormat)}</Text>
  ),
);
