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
  /** The part of the entity type before "-". For example, "task-source" becomes "task". */
  selectContainerType: (state: RootState, props: EntityProps) =>
    selectEntityType(state, props)?.split("-")[0] ?? null,
};
