/*
 * Shows the name of a space from the store and can limit it in two independent ways. `maxLength`
 * shortens the string itself, while `numberOfLines` and `ellipsizeMode` let the text element cut
 * whatever doesn't fit the available width.
 */
import type { StyleProp, TextProps, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { projectsSelectors } from "@/models/spaces/selectors";
import { ellipsizeInTheEnd } from "@/store/texts";
import { useSelector } from "@/store/views";

interface SpaceNameProps {
  readonly spaceId: string;
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly ellipsizeMode?: TextProps["ellipsizeMode"];
  /** Maximum number of characters. 0 means no maximum. */
  readonly maxLength?: number;
}

export function SpaceName({
  spaceId,
  style,
  numberOfLines = 1,
  ellipsizeMode = "tail",
  maxLength = 0,
}: SpaceNameProps) {
  const name = useSelector((state) =>
    projectsSelectors.selectProjectName(state, { projectId: spaceId }),
  );
  // A negative `maxLength` also counts as no maximum.
  return (
    <Text numberOfLines={numberOfLines} ellipsizeMode={ellipsizeMode} style={style}>
      {maxLength > 0 ? ellipsizeInTheEnd(name, maxLength) : name}
    </Text>
  );
}
