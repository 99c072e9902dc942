import { Map as Table } from "immutable";
import type { AnyAction } from "@/store/actions";
import { fieldsOf, number, tableOf, text } from "@/store/records";
import { groupEntries } from "@/store/tables";
import { personalProjectStructureActions as actions } from "./actions";
import { ProjectDroppableType, UserProjectGroup } from "./ProjectGroup";

const readPlace = (value: unknown) => {
  const { containerType, containerId, order } = fieldsOf(value);
  return {
    containerType,
    containerId: text(containerId) ?? "",
    order: number(order) ?? 0,
  };
};

/**
 * Returns actions that replace the stored groups and positions with those in the response. Groups
 * that the response does not contain are deleted.
 */
export function readStructure({
  projectGroups,
  projectOrder,
}: ReturnType<typeof fieldsOf>): readonly AnyAction[] {
  const changes: AnyAction[] = [];
  const groups = tableOf(UserProjectGroup.from)(projectGroups);
  if (groups) changes.push(actions.onBatchProjectGroups(groups));
  const places = tableOf(readPlace)(projectOrder);
  if (!places) return changes;
  const { GROUP, LOOSE } = ProjectDroppableType;
  for (const { containerType } of places.values()) {
    if (containerType !== LOOSE && containerType !== GROUP) {
      throw new Error(`Unimplemented container type: ${String(containerType)}`);
    }
  }
  const ordersOf = (type: string) => places.filter(({ containerType }) => containerType === type);
  const grouped = groupEntries(
    [...ordersOf(GROUP)].map(([id, { containerId, order }]) => [containerId, [id, order] as const]),
  );
  return [
    ...changes,
    actions.onUpdateGrouplessProjectOrders(ordersOf(LOOSE).map(({ order }) => order)),
    actions.onBatchProjectOrdersInGroup(grouped.map((orders) => Table(orders))),
  ];
}
