import { deviceStorage } from "@/platform/deviceStorage";
import { passToCallback, type CallbackMethod } from "./Callback";

/** Storage on the device for short texts, each with its own key. */
export interface LocalStorage {
  readonly getItem: CallbackMethod<[key: string], string | null>;
  readonly setItem: CallbackMethod<[key: string, value: string], void>;
  readonly removeItem: CallbackMethod<[key: string], void>;
}

/** Key for the id of the current workspace. The id is deleted when the user signs out. */
export const CURRENT_ORGANIZATION_KEY = "currentOrganizationId";

const localStorage: LocalStorage = {
  getItem: (key, callback) => passToCallback(callback, deviceStorage.getItem(key)),
  setItem: (key, value, callback) => passToCallback(callback, deviceStorage.setItem(key, value)),
  removeItem: (key, callback) => passToCallback(callback, deviceStorage.removeItem(key)),
};

/** Returns the same storage object on each call. */
export const createLocalStorage = () => localStorage;
