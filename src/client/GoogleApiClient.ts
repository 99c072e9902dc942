import { googleSignIn, type GoogleAccount, type GoogleSignIn } from "@/platform/googleSignIn";
import { isIPhone } from "@/platform/platformInfo";
import { apiErrors } from "./apiErrorType";
import { SignInErrorCode } from "./SignInErrorCode";

/** A person as Google knows them, with the token that proves it to the service. */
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

/** Where sign-in with Google is not set up, the client does nothing, and only `signIn` fails. */
export function createGoogleApiClient(settings: GoogleSettings) {
  const hasIds = settings.googleClientId && (settings.iosGoogleClientId || !isIPhone);
  // The browser's stand-in needs no ids.
  const isSetUp = hasIds || process.env.EXPO_OS === "web";
  return new MobileGoogleApiClient(isSetUp ? googleSignIn : null, settings);
}

/** A sign-in that failed for a reason the person knows, or can do something about. */
class SignInError extends Error {
  constructor(readonly error: SignInErrorCode) {
    super(error);
  }
}

const knownReasons = ["SIGN_IN_CANCELLED", "IN_PROGRESS", "PLAY_SERVICES_NOT_AVAILABLE"] as const;

const notImplemented = () => {
  throw apiErrors.NOT_IMPLEMENTED;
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

  /** Whether this device can sign in with Google. Only `signIn` offers to install what is missing. */
  readonly isAvailable = async () =>
    (await this.library?.hasPlayServices({ showPlayServicesUpdateDialog: false })) ?? false;

  /** Shows the account picker. */
  readonly signIn = async (): Promise<GoogleUserProfile> => {
    if (!this.library) throw new Error("Sign-in with Google is not set up");
    const { hasPlayServices, signIn, signOut, statusCodes } = this.library;
    try {
      await hasPlayServices();
      // Else Android takes the account that was chosen last, without a question.
      await signOut();
      const result = await signIn();
      if (result.type === "success") return parseUserInfoToUserProfile(result.data);
    } catch (error) {
      const { code } = Object(error) as { code?: unknown };
      const reason = knownReasons.find((name) => statusCodes[name] === code);
      throw reason ? new SignInError(SignInErrorCode[reason]) : error;
    }
    // The library gives a closed picker as a result.
    throw new SignInError(SignInErrorCode.SIGN_IN_CANCELLED);
  };

  /** Takes the app's access back. Who came in with a password has none to take. */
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

  // Only a browser's client can do these.
  readonly initOAuth2Api = notImplemented;
  readonly initDrivePickerApi = notImplemented;
  readonly getAuthResponse = notImplemented;
  readonly createDrivePicker = notImplemented;
}

const parseUserInfoToUserProfile = ({ idToken, user }: GoogleAccount): GoogleUserProfile => ({
  idToken,
  email: user.email,
  avatar: user.photo,
  displayName: user.name,
  firstName: user.givenName,
  lastName: user.familyName,
});
