/*
 * Reads single fields of the credentials state from the root state, so that callers need not know
 * the key of the slice.
 */
import type { RootState } from "@/store/rootState";

export const credentialsSelectors = {
  selectEmail: (state: RootState) => state.CredentialsModel.email,
  selectPassword: (state: RootState) => state.CredentialsModel.password,
  selectFullName: (state: RootState) => state.CredentialsModel.fullName,
  selectPhone: (state: RootState) => state.CredentialsModel.phone,
  selectIsAcceptingTerms: (state: RootState) => state.CredentialsModel.isAcceptingTerms,
};
