import { isValidEmail } from "@/components/common/form/formValidators";
import { useTypedText } from "@/components/common/form/useTypedText";
import { inviteUser } from "@/components/common/people/inviteUser";
import { i18n } from "@/i18n/i18nSetup";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { ignoreSecondPress } from "@/platform/secondPress";
import type { RootState } from "@/store/rootState";
import { useStore } from "@/store/views";

interface InvitationOptions {
  readonly source: string;
  /** Called only if the service accepts the invitation. Otherwise, an alert appears. */
  readonly onInvited: (message: string, email: string) => void;
}

/** Manages a text field for the email address of a user to invite to the workspace. */
export function useInvitationField({ source, onInvited }: InvitationOptions) {
  const store = useStore();
  const { readText, inputProps } = useTypedText();
  const readEmail = () => readText().toLowerCase();
  const getEmailError = () => selectEmailError(store.getState(), readEmail());

  /**
   * Sends the invitation, clears the field and returns null. If the email address is invalid,
   * returns an error message instead. If the invitation fails later, the address appears in the
   * field again, unless the user has already typed another one.
   */
  const invite = () => {
    const refusal = getEmailError();
    if (refusal) return refusal;
    const typed = readText();
    const email = readEmail();
    inputProps.onChangeText("");
    // Ignore the second tap of a double tap. It would report the empty field as an error.
    ignoreSecondPress();
    inviteUser(store, { email, source }, (isInvited) => {
      if (isInvited) onInvited(i18n.t("You've successfully invited user"), email);
      else if (!readText()) inputProps.onChangeText(typed);
    });
    return null;
  };
  return { readEmail, inputProps, getEmailError, invite };
}

function selectEmailError(state: RootState, email: string): string | null {
  const { message } = isValidEmail(email, true);
  if (message) return message;
  const emails = organizationPeopleSelectors.selectCurrentOrganizationActivePeopleEmails(state);
  return emails.includes(email) ? i18n.t("User is already in organization") : null;
}
