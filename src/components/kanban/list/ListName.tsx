import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { useSelector } from "@/store/views";

interface ListNameProps {
  readonly listId: string;
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
}

export function ListName({ listId, ...text }: ListNameProps) {
  const name = useSelector((state) => listsSelectors.selectListName(state, { listId }));
  return <Text {...text}>{name}</Text>;
}
