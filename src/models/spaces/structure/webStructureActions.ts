import { Map as Table } from "immutable";
import type { AnyAction } from "@/store/actions";
import { asObject, number, tableOf, text } from "@/store/records";
import { groupIntoTable } from "@/store/tables";
import { personalProjectStructureActions as actions } from "./actions";
import { ProjectDroppableType, UserProjectGroup } from "./ProjectGroup";

const parsePosition = (value: unknown) => {
  const { containerType, containerId, order } = asObject(value);
  return {
    containerType,
    containerId: text(containerId) ?? "",
    order: number(order) ?? 0,
  };
};

/** Returns actions that replace all stored groups and positions with those in the response. */
export function createStructureActions({
  projectGroups,
  projectOrder,
}: ReturnType<typeof asObject>): readonly AnyAction[] {
  const changes: AnyAction[] = [];
  const groups = tableOf(UserProjectGroup.from)(projectGroups);
  if (groups) changes.push(actions.onBatchProjectGroups(groups));
  const places = tableOf(parsePosition)(projectOrder);
  if (!places) return changes;
  const { GROUP, LOOSE } = ProjectDroppableType;
  for (const { containerType } of places.values()) {
    if (containerType !== LOOSE && containerType !== GROUP) {
      throw new Error(`Unimplemented container type: ${String(containerType)}`);
    }
  }
  const ordersOf = (type: string) => places.filter(({ containerType }) => containerType === type);
  const grouped = groupIntoTable(
    [...ordersOf(GROUP)].map(([id, { containerId, order }]) => [containerId, [id, order] as const]),
  );
  return [
    ...changes,
    actions.onUpdateGrouplessProjectOrders(ordersOf(LOOSE).map(({ order }) => order)),
    actions.onBatchProjectOrdersInGroup(grouped.map((orders) => Table(orders))),
  ];
}
