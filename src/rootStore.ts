import { domainReducers } from "./rootReducer";
import { rootWorkflow } from "./rootWorkflow";
import { createStore } from "./store/createStore";

/** The one store of the process. */
export const RootStore = createStore(domainReducers, rootWorkflow);
