import { deviceStorage } from "@/platform/deviceStorage";
import { tell, type CallbackMethod } from "./Callback";

/** Small texts that the device keeps for the app, each under a key. */
export interface LocalStorage {
  readonly getItem: CallbackMethod<[key: string], string | null>;
  readonly setItem: CallbackMethod<[key: string, value: string], void>;
  readonly removeItem: CallbackMethod<[key: string], void>;
}

/** Under which the device remembers the workspace that was current. */
export const CURRENT_ORGANIZATION_KEY = "currentOrganizationId";

const localStorage: LocalStorage = {
  getItem: (key, callback) => tell(callback, deviceStorage.getItem(key)),
  setItem: (key, value, callback) => tell(callback, deviceStorage.setItem(key, value)),
  removeItem: (key, callback) => tell(callback, deviceStorage.removeItem(key)),
};

/** Gives the same storage each time. */
export const createLocalStorage = () => localStorage;
