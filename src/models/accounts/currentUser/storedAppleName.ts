import { promiseOf } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import type { AppleAccount } from "@/platform/appleSignIn";
import { defineRecord, field, text } from "@/store/records";

// Apple returns the user's name only at the first sign-in. If creating the account fails, a later
// attempt needs the name. So the device stores it until the account exists.

const APPLE_NAME_STORAGE_KEY = "appleName";

const StoredAppleName = defineRecord({
  user: field(text),
  firstName: field(text),
  lastName: field(text),
});

/** Returns the name from Apple's response, or the name that was stored at an earlier attempt. */
export async function getAppleName({ user, fullName }: AppleAccount) {
  const nameFromApple = { user, firstName: fullName?.givenName, lastName: fullName?.familyName };
  try {
    if (nameFromApple.firstName || nameFromApple.lastName) {
      await promiseOf(localStorage.setItem, APPLE_NAME_STORAGE_KEY, JSON.stringify(nameFromApple));
      return nameFromApple;
    }
    const storedName = StoredAppleName.from(
      JSON.parse((await promiseOf(localStorage.getItem, APPLE_NAME_STORAGE_KEY)) ?? "{}"),
    );
    return storedName.user === user ? storedName : nameFromApple;
  } catch (error) {
    reportError(error);
    return nameFromApple;
  }
}

export const deleteStoredAppleName = () =>
  promiseOf(localStorage.removeItem, APPLE_NAME_STORAGE_KEY).catch(reportError);
