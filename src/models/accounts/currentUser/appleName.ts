import { promiseOf } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import type { AppleAccount } from "@/platform/appleSignIn";
import { defineRecord, field, text } from "@/store/records";

// Apple tells the name only the first time. The phone keeps it until the service has an account.

const KEY = "appleName";

const Name = defineRecord({ user: field(text), firstName: field(text), lastName: field(text) });

/** The name that Apple tells now, or told before a sign-up that failed. */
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
