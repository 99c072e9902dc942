import type { RootState } from "@/store/rootState";

interface EntityProps {
  readonly entityId: string;
}

const selectEntityDomain = (state: RootState) => state.EntityModel;
const selectEntityTypes = (state: RootState) => selectEntityDomain(state).entityTypes;
const selectEntityType = (state: RootState, { entityId }: EntityProps) =>
  selectEntityTypes(state).get(entityId);

export const entitySelectors = {
  selectEntityDomain,
  selectEntityTypes,
  selectEntityType,
  /** What kind of container an id is: "task-source" stands for a "task". */
  selectContainerType: (state: RootState, props: EntityProps) =>
    selectEntityType(state, props)?.split("-")[0] ?? null,
};
