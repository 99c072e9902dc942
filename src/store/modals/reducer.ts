import { Map as Table } from "immutable";
import { onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { modalsActions, ModalType, type ModalProperties } from "./actions";

export interface ModalsState {
  /** Properties of all open modals, by modal type. */
  readonly modalsData: Table<ModalType, ModalProperties>;
  /** Whether the user does not want to see a modal again, by modal type. */
  readonly didUserCloseModalUltimately: Table<ModalType, boolean>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ModalsModel: ModalsState;
  }
}

const initialState: ModalsState = { modalsData: Table(), didUserCloseModalUltimately: Table() };

export const modalsReducer = createReducer(initialState, (on) => {
  on(modalsActions.onOpenModal, (state, { payload: { modalType, data } }) =>
    change(state, { modalsData: state.modalsData.set(modalType, data) }),
  );
  on(modalsActions.onCloseModal, (state, { payload: { modalType } }) =>
    change(state, { modalsData: state.modalsData.delete(modalType) }),
  );
  on(modalsActions.onSetDidUserCloseModalUltimately, (state, { payload }) =>
    change(state, {
      didUserCloseModalUltimately: state.didUserCloseModalUltimately.set(
        payload.modalType,
        payload.didUserClose,
      ),
    }),
  );
  // Close the full-screen image on sign-out, because it would cover the sign-in page.
  on(onSignOutSuccess, (state) =>
    change(state, { modalsData: state.modalsData.delete(ModalType.MOBILE_IMAGE_VIEW_MODAL) }),
  );
});
