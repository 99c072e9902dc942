import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { modalsActions, type ModalProperties, type ModalType } from "./actions";

export interface ModalsState {
  /** The properties of each modal that is open. */
  readonly modalsData: Table<ModalType, ModalProperties>;
  /** The modals that the person never wants to see again. */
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
});
