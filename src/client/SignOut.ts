import { promiseOf, type CallbackMethod } from "./Callback";
import type { LocalStorage } from "./localStorage";
import { reportError } from "./reportError";
import { ClientError } from "./serviceErrors";

const KEY = "isSignOutOwed";

/**
 * Ends a sign-in for good, also when the service can't be reached: a note on the device remembers
 * the wish, so that the next start does not sign the person in again.
 */
export class SignOut {
  private running: Promise<boolean> | undefined;

  constructor(
    private readonly storage: LocalStorage,
    private readonly deauthenticate: CallbackMethod<[], unknown>,
    /** Says whether this platform lets the client forget the sign-in by itself. */
    private readonly dropCookies: () => Promise<boolean>,
  ) {}

  /** Resolves once the wish is noted; the service is told after that, with nobody waiting. */
  readonly begin = (): Promise<void> => {
    const noted = promiseOf(this.storage.setItem, KEY, "true").catch(reportError);
    void this.finishAfter(noted);
    return noted;
  };

  /**
   * Ends a sign-out that is still owed. To be waited for before the service is asked who is signed
   * in, and before a sign-in, whose cookie would go with the old one. Where it gives false, the
   * service still holds the old sign-in, and nobody counts as signed in.
   */
  readonly settle = async (): Promise<boolean> => {
    if (this.running) return this.running;
    const note = await promiseOf(this.storage.getItem, KEY).catch(reportError);
    return note ? this.finishAfter(Promise.resolve()) : true;
  };

  /** To be called once a new sign-in has taken the place of the old one, or it would be ended instead. */
  readonly forget = (): Promise<void> => promiseOf(this.storage.removeItem, KEY).catch(reportError);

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
    // Dropped cookies can come back: Android keeps them on its disk for another half minute.
    const areDropped = await this.dropCookies();
    if (hasAnswered) await this.forget();
    return areDropped || hasAnswered;
  }
}
