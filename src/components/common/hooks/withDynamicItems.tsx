import type { ComponentType } from "react";
import type { Ids } from "@/store/lists";
import { useProgressiveList } from "./useProgressiveList";

interface DynamicItemsConfig<ItemIdsKey, ContainerKey> {
  /** Name of the prop that contains the item IDs. */
  readonly itemIdsKey: ItemIdsKey;
  /**
   * Name of the prop with the list's ID. If the ID changes, a new list starts with one item again.
   */
  readonly containerKey: ContainerKey;
  /** Number of items that each turn of the event loop adds. */
  readonly stepSize?: number;
}

/** Passes a long list of IDs to a view in growing parts, so that the first item appears early. */
export const withDynamicItems =
  <ItemIdsKey extends string, ContainerKey extends string>({
    itemIdsKey,
    containerKey,
    stepSize,
  }: DynamicItemsConfig<ItemIdsKey, ContainerKey>) =>
  <Props extends Readonly<Record<ItemIdsKey, Ids> & Record<ContainerKey, string>>>(
    View: ComponentType<Props>,
  ) => {
    function Container(props: Props) {
      const { slicedItemIds } = useProgressiveList(props[itemIdsKey], null, stepSize);
      return <View {...props} {...{ [itemIdsKey]: slicedItemIds }} />;
    }
    return function DynamicItems(props: Props) {
      return <Container {...props} key={props[containerKey]} />;
    };
  };
