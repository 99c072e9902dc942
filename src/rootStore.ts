import { setReportContext } from "./client/reportError";
import { usersSelectors } from "./models/accounts/users/selectors";
import { domainReducers } from "./rootReducer";
import { rootWorkflow } from "./rootWorkflow";
import { createStore } from "./store/createStore";

export const RootStore = createStore(domainReducers, rootWorkflow);

setReportContext({
  getCurrentUser() {
    const state = RootStore.getState();
    return {
      id: usersSelectors.selectCurrentUserId(state),
      user: usersSelectors.selectCurrentUser(state),
    };
  },
});
