import type { ComponentType } from "react";
import type { Ids } from "@/store/lists";
import { useProgressiveList } from "./useProgressiveList";

interface DynamicItemsConfig<ItemIdsKey, ContainerKey> {
  /** The property that holds the ids. */
  readonly itemIdsKey: ItemIdsKey;
  /** The property that says what they belong to. Another container starts anew. */
  readonly containerKey: ContainerKey;
  /** How many more ids each turn of the event loop adds to the first one. */
  readonly stepSize?: number;
}

/** Gives a view a long list of ids in growing pieces, so that the first of them is drawn at once. */
export const withDynamicItems =
  <ItemIdsKey extends string, ContainerKey extends string>({
    itemIdsKey,
    containerKey,
    stepSize,
  }: DynamicItemsConfig<ItemIdsKey, ContainerKey>) =>
  <Props extends Readonly<Record<ItemIdsKey, Ids> & Record<ContainerKey, string>>>(
    View: ComponentType<Props & { readonly hasMore: boolean }>,
  ) => {
    function Container(props: Props) {
      const { slicedItemIds, hasMore } = useProgressiveList(props[itemIdsKey], null, stepSize);
      return <View {...props} {...{ [itemIdsKey]: slicedItemIds }} hasMore={hasMore} />;
    }
    return function DynamicItems(props: Props) {
      return <Container {...props} key={props[containerKey]} />;
    };
  };
