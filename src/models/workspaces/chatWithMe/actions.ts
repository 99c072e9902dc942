import { defineActions } from "@/store/actions";

/** Actions for links that invite others to chat with the user. Only the web client handles them. */
export const chatWithMeActions = defineActions("ChatWithMeModel", {
  // The user's own link

  onFetchInvitationToken: () => undefined,
  onFetchInvitationTokenSuccess: (token: string) => ({ token }),
  /** Creates a link with a new token. The previous link stops working. */
  onGenerateInvitationToken: (showAlert = true) => ({ showAlert }),
  onSetInvitationToken: (token: string) => ({ token }),

  // A link from another user

  onFetchInvitationData: (invitationToken: string) => ({ invitationToken }),
  onFetchInvitationDataSuccess: (
    userId: string | null,
    organizationId: string | null,
    organizationName: string | null,
  ) => ({ userId, organizationId, organizationName }),
  /** Opens the chat with the inviter. First signs the user in if necessary. */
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
