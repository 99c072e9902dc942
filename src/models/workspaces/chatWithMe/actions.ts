import { defineActions } from "@/store/actions";

/** Links by which others can write to a person. Only the web client answers these. */
export const chatWithMeActions = defineActions("ChatWithMeModel", {
  // The person's own link

  onFetchInvitationToken: () => undefined,
  onFetchInvitationTokenSuccess: (token: string) => ({ token }),
  /** The link with the token before leads nowhere from then on. */
  onGenerateInvitationToken: (showAlert = true) => ({ showAlert }),
  onSetInvitationToken: (token: string) => ({ token }),

  // Somebody else's link, which the person has followed

  onFetchInvitationData: (invitationToken: string) => ({ invitationToken }),
  onFetchInvitationDataSuccess: (
    userId: string | null,
    organizationId: string | null,
    organizationName: string | null,
  ) => ({ userId, organizationId, organizationName }),
  /** Whoever is not signed in yet gets in with what the sign-in form holds, or with Google. */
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
