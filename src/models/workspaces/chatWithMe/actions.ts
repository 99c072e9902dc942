import { defineActions } from "@/store/actions";

/**
 * Actions for invitation links. Other users open a user's link to start a chat with this user. Only
 * the web client handles these actions.
 */
export const chatWithMeActions = defineActions("ChatWithMeModel", {
  // The user's own link

  onFetchInvitationToken: () => undefined,
  onFetchInvitationTokenSuccess: (token: string) => ({ token }),
  /** Creates a link with a new token. The previous link stops working. */
  onGenerateInvitationToken: (showAlert = true) => ({ showAlert }),
  onSetInvitationToken: (token: string) => ({ token }),

  // A link of another user, which the user has opened

  onFetchInvitationData: (invitationToken: string) => ({ invitationToken }),
  onFetchInvitationDataSuccess: (
    userId: string | null,
    organizationId: string | null,
    organizationName: string | null,
  ) => ({ userId, organizationId, organizationName }),
  /**
   * If no user is signed in, signs in first, either with the credentials from the sign-in form or
   * with Google.
   */
  onJoinChat: (
    invitationToken: string,
    isSigningUp = false,
    isAuthenticatingWithGoogle = false,
    token?: string,
  ) => ({ invitationToken, isSigningUp, isAuthenticatingWithGoogle, token }),
});

export type ChatWithMeAction<Name extends keyof typeof chatWithMeActions> = ReturnType<
  (typeof chatWithMeActions)[Name]
>;
