import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import {
  ProjectInGroup,
  UserProjectGroup,
  UserProjectOrder,
  type ProjectDroppableType,
} from "./ProjectGroup";

/** The number that defines a space's position, by space id. */
export type ProjectOrders = Table<string, number>;

const parseProjectGroup = (group: unknown) => ({ projectGroup: UserProjectGroup.read(group) });
const parseProjectOrder = (order: unknown) => ({ projectOrder: UserProjectOrder.from(order) });
const parseProjectInGroup = (place: unknown) => ({ projectInGroup: ProjectInGroup.from(place) });

const { onUpdateGrouplessProjectOrder, ...actions } = defineActions(
  "PersonalProjectStructureModel",
  {
    onFetchPersonalProjectStructure: () => undefined,

    onCreateProjectGroup: (name: string, id?: string) => ({ name, id }),
    onCreateProjectGroupSuccess: (projectGroup: UserProjectGroup) => ({ projectGroup }),
    onUpdateProjectGroup: (groupId: string, fields: Partial<UserProjectGroup>) => ({
      groupId,
      fields,
    }),
    onDeleteProjectGroup: (groupId: string) => ({ groupId }),
    onMoveProjectGroup: (groupId: string, selectedPosition: number) => ({
      groupId,
      selectedPosition,
    }),
    /** Replaces all groups of the user. */
    onBatchProjectGroups: (projectGroups: Table<string, UserProjectGroup>) => ({ projectGroups }),

    onMoveProjectInStructure: (
      spaceId: string,
      selectedPosition: number,
      sourceType: ProjectDroppableType,
      sourceId: string | null,
      targetType: ProjectDroppableType,
      targetId: string | null,
    ) => ({ spaceId, selectedPosition, sourceType, sourceId, targetType, targetId }),
    onUpdateGrouplessProjectOrder: (projectOrders: ProjectOrders) => ({ projectOrders }),
    onUpdateProjectOrdersInGroup: (groupId: string, projectOrders: ProjectOrders) => ({
      groupId,
      projectOrders,
    }),
    onBatchProjectOrdersInGroup: (projectOrdersInGroup: Table<string, ProjectOrders>) => ({
      projectOrdersInGroup,
    }),

    // Changes from the feed

    onCreateProjectGroupData: parseProjectGroup,
    onUpdateProjectGroupData: parseProjectGroup,
    onDeleteProjectGroupData: (id: string) => ({ id }),
    onCreatePersonalProjectOrderData: parseProjectOrder,
    onUpdatePersonalProjectOrderData: parseProjectOrder,
    onDeletePersonalProjectOrderData: (projectId: string) => ({ projectId }),
    onCreateProjectInGroupData: parseProjectInGroup,
    onUpdateProjectInGroupData: parseProjectInGroup,
    onDeleteProjectInGroupData: (projectId: string, groupId: string) => ({ projectId, groupId }),
  },
);

/** Actions that sort the user's spaces and arrange them in groups. */
export const personalProjectStructureActions = {
  ...actions,
  /** Unlike its name, the type of this action has no "s" at the end. */
  onUpdateGrouplessProjectOrders: onUpdateGrouplessProjectOrder,
};

export type StructureAction<Name extends keyof typeof personalProjectStructureActions> = ReturnType<
  (typeof personalProjectStructureActions)[Name]
>;
