import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import type { GuestsState } from "./reducer";

const selectGuestInProjectData = (state: RootState) => state.GuestsModel.guestInProjectData;

export const guestsSelectors = {
  selectGuestsDomain: (state: RootState): GuestsState => state.GuestsModel,
  selectGuestInProjectData,
  selectOrganizationGuestInProjectData: createKeyedSelector(
    ["organizationId"],
    [
      selectGuestInProjectData,
      (_state: RootState, props: { readonly organizationId: string }) => props.organizationId,
    ],
    (guests, organizationId) =>
      [...guests.values()].filter((guest) => guest.organizationId === organizationId),
  ),
  selectGuestInProject: (
    state: RootState,
    { guestInProjectId }: { readonly guestInProjectId: string },
  ) => selectGuestInProjectData(state).get(guestInProjectId),
  selectGuestInProjectByUserIdAndProjectId: (
    state: RootState,
    { userId, projectId }: { readonly userId: string; readonly projectId: string },
  ) =>
    selectGuestInProjectData(state).find(
      (guest) => guest.userId === userId && guest.projectId === projectId,
    ),
};
