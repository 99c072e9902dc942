interface Account {
  readonly email: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly photo: string;
  /** Unsigned token, which only the local service accepts. */
  readonly idToken: string;
}

/**
 * Shows a dialog in place of the sign-in window of Google or Apple, for use in a browser. The user
 * can enter any email address. Resolves to null if the user cancels.
 */
export function simulateProviderSignIn(provider: "Google" | "Apple"): Promise<Account | null> {
  const dialog = document.createElement("dialog");
  dialog.ariaLabel = `Sign in with ${provider}`;
  dialog.style.cssText = "border: 0; border-radius: 12px; font: 16px/1.5 system-ui";
  dialog.innerHTML = `
    <form method="dialog" style="display: grid; gap: 16px">
      <b>Sign in with ${provider}</b>
      <label>
        Account
        <input name="email" type="email" value="zoe.marsh@vendaro.test" required
          style="width: 100%; box-sizing: border-box; padding: 8px; font: inherit">
      </label>
      <button value="chosen" style="padding: 8px; font: inherit">Continue</button>
      <button formnovalidate style="padding: 8px; font: inherit">Cancel</button>
      <small>This stands in for ${provider}'s own window, for the local service.</small>
    </form>`;
  document.body.append(dialog);
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => {
      const email = dialog.querySelector("input")?.value ?? "";
      dialog.remove();
      resolve(dialog.returnValue ? createAccountFromEmail(email) : null);
    };
  });
}

/** Creates an account from an email address: "zoe.marsh@vendaro.test" becomes Zoe Marsh. */
function createAccountFromEmail(email: string): Account {
  const [firstName = "", lastName = ""] = email
    .replace(/@.*/, "")
    .split(".")
    .map((name) => name.charAt(0).toUpperCase() + name.slice(1));
  const claims = JSON.stringify({ email, given_name: firstName, family_name: lastName });
  const photo = `
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">
      <rect width="40" height="40" fill="#0ba765" />
      <text x="20" y="28" text-anchor="middle" font-size="22" fill="#fff">${firstName.charAt(0)}</text>
    </svg>`;
  return {
    email,
    firstName,
    lastName,
    photo: `data:image/svg+xml,${encodeURIComponent(photo)}`,
    idToken: `.${btoa(claims)}.`,
  };
}
