import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import {
  ProjectInGroup,
  UserProjectGroup,
  UserProjectOrder,
  type ProjectDroppableType,
} from "./ProjectGroup";

/** From a space to its order value. */
export type ProjectOrders = Table<string, number>;

const toldGroup = (group: unknown) => ({ projectGroup: UserProjectGroup.read(group) });
const toldOrder = (order: unknown) => ({ projectOrder: UserProjectOrder.from(order) });
const toldPlace = (place: unknown) => ({ projectInGroup: ProjectInGroup.from(place) });

const { onUpdateGrouplessProjectOrder, ...actions } = defineActions(
  "PersonalProjectStructureModel",
  {
    onFetchPersonalProjectStructure: () => undefined,

    // Groups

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
    /** All groups of the person. */
    onBatchProjectGroups: (projectGroups: Table<string, UserProjectGroup>) => ({ projectGroups }),

    // Spaces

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

    // What the feed tells

    onCreateProjectGroupData: toldGroup,
    onUpdateProjectGroupData: toldGroup,
    onDeleteProjectGroupData: (id: string) => ({ id }),
    onCreatePersonalProjectOrderData: toldOrder,
    onUpdatePersonalProjectOrderData: toldOrder,
    onDeletePersonalProjectOrderData: (projectId: string) => ({ projectId }),
    onCreateProjectInGroupData: toldPlace,
    onUpdateProjectInGroupData: toldPlace,
    onDeleteProjectInGroupData: (projectId: string, groupId: string) => ({ projectId, groupId }),
  },
);

/** How a person arranges their spaces. */
export const personalProjectStructureActions = {
  ...actions,
  /** Its type is spelled otherwise. */
  onUpdateGrouplessProjectOrders: onUpdateGrouplessProjectOrder,
};

export type StructureAction<Name extends keyof typeof personalProjectStructureActions> = ReturnType<
  (typeof personalProjectStructureActions)[Name]
>;
