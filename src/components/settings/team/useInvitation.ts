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
  /** The service has accepted the address. What it refuses has an alert of its own. */
  readonly onInvited: (message: string, email: string) => void;
}

/** A field for the address of somebody to invite to the workspace. */
export function useInvitation({ source, onInvited }: InvitationOptions) {
  const store = useStore();
  const { readText, inputProps } = useTypedText();
  const readEmail = () => readText().toLowerCase();
  const findRefusal = () => selectRefusal(store.getState(), readEmail());

  /**
   * Gives why the address is refused; otherwise the field is empty, and ready for the next one. If nobody
   * could be invited, the address comes back, but not in place of another one.
   */
  const invite = () => {
    const refusal = findRefusal();
    if (refusal) return refusal;
    const typed = readText();
    const email = readEmail();
    inputProps.onChangeText("");
    ignoreSecondPress(); // it would ask for an address
    inviteUser(store, { email, source }, (isInvited) => {
      if (isInvited) onInvited(i18n.t("You've successfully invited user"), email);
      else if (!readText()) inputProps.onChangeText(typed);
    });
    return null;
  };
  return { readEmail, inputProps, findRefusal, invite };
}

function selectRefusal(state: RootState, email: string): string | null {
  const { message } = isValidEmail(email, true);
  if (message) return message;
  const emails = organizationPeopleSelectors.selectCurrentOrganizationActivePeopleEmails(state);
  return emails.includes(email) ? i18n.t("User is already in organization") : null;
}
