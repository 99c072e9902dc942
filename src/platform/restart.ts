import { reloadAppAsync } from "expo";

/** Restarts the app by loading its code again. All unsaved state is lost. */
export const restartApp = (): Promise<void> => reloadAppAsync();
