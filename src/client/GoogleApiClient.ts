import { googleSignIn, type GoogleAccount, type GoogleSignIn } from "@/platform/googleSignIn";
import { isIOS } from "@/platform/platformInfo";
import { appErrors } from "./apiErrorType";
import { SignInErrorCode } from "./SignInErrorCode";

/** Data of the user's Google account. The service uses `idToken` to verify it. */
export interface GoogleUserProfile {
  readonly idToken: string | null;
  readonly email: string;
  readonly avatar: string | null;
  readonly displayName: string | null;
  readonly firstName: string | null;
  readonly lastName: string | null;
}

interface GoogleSettings {
  readonly googleClientId?: string;
  readonly iosGoogleClientId?: string;
}

/** Creates the client. If sign-in with Google is not configured, `signIn` throws an error. */
export function createGoogleApiClient(settings: GoogleSettings) {
  const hasIds = settings.googleClientId && (settings.iosGoogleClientId || !isIOS);
  // In a browser, a mock replaces Google's library. It needs no client ids.
  const isSetUp = hasIds || process.env.EXPO_OS === "web";
  return new MobileGoogleApiClient(isSetUp ? googleSignIn : null, settings);
}

/** Sign-in failed for a reason that the user caused or can fix, such as a closed account picker. */
class SignInError extends Error {
  constructor(readonly error: SignInErrorCode) {
    super(error);
  }
}

const expectedErrorCodes = [
  "SIGN_IN_CANCELLED",
  "IN_PROGRESS",
  "PLAY_SERVICES_NOT_AVAILABLE",
] as const;

const throwNotImplemented = () => {
  throw appErrors.NOT_IMPLEMENTED;
};

export class MobileGoogleApiClient {
  private isConfigured = false;

  constructor(
    private readonly library: GoogleSignIn | null,
    private readonly settings: GoogleSettings,
  ) {}

  readonly init = async () => {
    const { googleClientId = "", iosGoogleClientId = "" } = this.settings;
    this.library?.configure({
      webClientId: googleClientId,
      iosClientId: iosGoogleClientId,
      offlineAccess: false,
    });
    this.isConfigured = true;
  };

  readonly isInitialized = async () => this.isConfigured;

  readonly initIfNotInitialized = async () => {
    if (!(await this.isInitialized())) await this.init();
  };

  /** Whether this device supports sign-in with Google. Never asks the user to install anything. */
  readonly isAvailable = async () =>
    (await this.library?.hasPlayServices({ showPlayServicesUpdateDialog: false })) ?? false;

  /** Shows Google's account picker, and returns the selected account. */
  readonly signIn = async (): Promise<GoogleUserProfile> => {
    if (!this.library) throw new Error("Sign-in with Google is not set up");
    const { hasPlayServices, signIn, signOut, statusCodes } = this.library;
    try {
      await hasPlayServices();
      // Without this, Android uses the previous account and does not show the account picker.
      await signOut();
      const result = await signIn();
      if (result.type === "success") return parseUserInfoToUserProfile(result.data);
    } catch (error) {
      const { code } = Object(error) as { code?: unknown };
      const reason = expectedErrorCodes.find((name) => statusCodes[name] === code);
      throw reason ? new SignInError(SignInErrorCode[reason]) : error;
    }
    // The library does not throw an error when the user closes the account picker.
    throw new SignInError(SignInErrorCode.SIGN_IN_CANCELLED);
  };

  /** Revokes the app's access to the Google account, if the user signed in with Google. */
  readonly signOut = async () => {
    if (!(await this.isSignedIn())) return;
    await this.library?.revokeAccess();
    await this.library?.signOut();
  };

  readonly isSignedIn = async () => this.library?.hasPreviousSignIn() ?? false;

  readonly getIdToken = async () => (await this.getUserProfile())?.idToken ?? null;

  readonly getUserProfile = async () => {
    if (!(await this.isSignedIn())) return null;
    const result = await this.library?.signInSilently();
    return result?.data ? parseUserInfoToUserProfile(result.data) : null;
  };

  // These methods are only available in the web client.
  readonly initOAuth2Api = throwNotImplemented;
  readonly initDrivePickerApi = throwNotImplemented;
  readonly getAuthResponse = throwNotImplemented;
  readonly createDrivePicker = throwNotImplemented;
}

const parseUserInfoToUserProfile = ({ idToken, user }: GoogleAccount): GoogleUserProfile => ({
  idToken,
  email: user.email,
  avatar: user.photo,
  displayName: user.name,
  firstName: user.givenName,
  lastName: user.familyName,
});
