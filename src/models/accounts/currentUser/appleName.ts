import { promiseOf } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import type { AppleAccount } from "@/platform/appleSignIn";
import { defineRecord, field, text } from "@/store/records";

// Apple returns the user's name only at the first sign-in. If the service can't create the account
// then, a later attempt needs the name. So the device stores it until the account exists.

const KEY = "appleName";

const Name = defineRecord({ user: field(text), firstName: field(text), lastName: field(text) });

/** Returns the name from Apple's response, or the name that was stored at an earlier attempt. */
export async function recallAppleName({ user, fullName }: AppleAccount) {
  const told = { user, firstName: fullName?.givenName, lastName: fullName?.familyName };
  try {
    if (told.firstName || told.lastName) {
      await promiseOf(localStorage.setItem, KEY, JSON.stringify(told));
      return told;
    }
    const kept = Name.from(JSON.parse((await promiseOf(localStorage.getItem, KEY)) ?? "{}"));
    return kept.user === user ? kept : told;
  } catch (error) {
    reportError(error);
    return told;
  }
}

export const forgetAppleName = () => promiseOf(localStorage.removeItem, KEY).catch(reportError);
