import { promiseOf, type CallbackMethod } from "./Callback";
import type { LocalStorage } from "./localStorage";
import { reportError } from "./reportError";
import { ClientError } from "./serviceErrors";

const PENDING_SIGN_OUT_STORAGE_KEY = "isSignOutOwed";

/**
 * Signs the user out, even if the service can't be reached. Until the service has responded, the
 * device stores a flag, so that the next start does not sign the user in again.
 */
export class SignOut {
  private running: Promise<boolean> | undefined;

  constructor(
    private readonly storage: LocalStorage,
    private readonly deauthenticate: CallbackMethod<[], unknown>,
    /** Deletes the session cookie. Resolves to false in a browser, where this is impossible. */
    private readonly dropCookies: () => Promise<boolean>,
  ) {}

  /** Resolves when the sign-out is stored on the device, without waiting for the service. */
  readonly start = (): Promise<void> => {
    const noted = promiseOf(this.storage.setItem, PENDING_SIGN_OUT_STORAGE_KEY, "true").catch(
      reportError,
    );
    void this.finishAfter(noted);
    return noted;
  };

  /**
   * Completes an unfinished sign-out. Wait for this before fetching the current user, and before a
   * sign-in, because a late sign-out would end the new session. If this resolves to false, the old
   * session still exists, and the app must treat the user as signed out.
   */
  readonly completePending = async (): Promise<boolean> => {
    if (this.running) return this.running;
    const note = await promiseOf(this.storage.getItem, PENDING_SIGN_OUT_STORAGE_KEY).catch(
      reportError,
    );
    return note ? this.finishAfter(Promise.resolve()) : true;
  };

  /** Deletes the sign-out flag after a sign-in, or the next start would end the new session. */
  readonly clearPending = (): Promise<void> =>
    promiseOf(this.storage.removeItem, PENDING_SIGN_OUT_STORAGE_KEY).catch(reportError);

  private finishAfter(noted: Promise<void>) {
    this.running ??= noted
      .then(() => this.finish())
      .finally(() => {
        this.running = undefined;
      });
    return this.running;
  }

  private async finish(): Promise<boolean> {
    const hasAnswered = await promiseOf(this.deauthenticate).then(
      () => true,
      (error: unknown) => {
        const isOutAlready = error instanceof ClientError && error.params.statusCode === 401;
        if (!isOutAlready) reportError(error);
        return isOutAlready;
      },
    );
    // Keep the flag until the service responds. Android may restore deleted cookies at a restart.
    const areDropped = await this.dropCookies();
    if (hasAnswered) await this.clearPending();
    return areDropped || hasAnswered;
  }
}
