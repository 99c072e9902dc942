import { useEffect, useState, type ComponentType } from "react";
import { UserTracker } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { isValidEmail, type ValidationResult } from "@/components/common/form/formValidators";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { InvitationOutcome } from "@/models/workspaces/organizations/invitationWorkflows";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { platformInfo } from "@/platform/platformInfo";
import { generateUuid } from "@/store/ids";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useStore } from "@/store/views";

export type InviteUserProps = InviteUserModalProps & ReturnType<typeof useInviteUser>;

interface InviteUserModalProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
}

/** Invites people by their address. What it has told stays until the next try, also while closed. */
export const withInviteUser = (View: ComponentType<InviteUserProps>) =>
  function InviteUser(props: InviteUserModalProps) {
    return <View {...props} {...useInviteUser()} />;
  };

const nothingToTell: ValidationResult = { isValid: true, message: null };

function useInviteUser() {
  const store = useStore();
  const [inputValue, setInputValue] = useState("");
  const [validation, setValidation] = useState(nothingToTell);
  /** Set while the outcome is awaited. */
  const [lastInvitedUserEmail, setLastInvitedUserEmail] = useState<string | null>(null);

  useEffect(() => {
    if (!lastInvitedUserEmail) return;
    const tellOutcome = () => {
      const isInvited = selectIsInvited(store.getState(), lastInvitedUserEmail);
      if (isInvited === undefined) return;
      stopWaiting();
      if (isInvited) UserTracker.track(UserTrackerEvent.memberInvited, { source: "team-menu" });
      setLastInvitedUserEmail(null);
      setValidation({
        isValid: isInvited,
        message: isInvited
          ? `You successfuly invited ${lastInvitedUserEmail}`
          : "Something wen't wrong. Try again later.",
      });
    };
    const stopWaiting = store.subscribe(tellOutcome);
    tellOutcome(); // Who is known here has been refused at once.
    return stopWaiting;
  }, [store, lastInvitedUserEmail]);

  const onInvite = () => {
    const result = isValidEmail(inputValue, true);
    setValidation(result);
    if (!result.isValid) return;
    const email = inputValue.toLowerCase();
    const invited = { email, userId: generateUuid("user") };
    store.dispatch(organizationsActions.onInviteUsersToOrganization([invited], platformInfo));
    setInputValue("");
    setLastInvitedUserEmail(email);
  };

  return {
    inputValue,
    ...validation,
    onChangeInputValue: (text: string) => {
      setInputValue(text);
      setLastInvitedUserEmail(null);
    },
    onInvite,
  };
}

/** Whether the service has accepted the address; undefined until that is known. */
function selectIsInvited(state: RootState, address: string): boolean | undefined {
  const request = {
    requestType: "inviteUsersToConversations",
    objectId: organizationsSelectors.selectCurrentOrganizationId(state),
  } as const;
  const status = requestSelectors.selectRequestStatus(state, request);
  if (status === RequestStatus.FAILURE) return false;
  if (status !== RequestStatus.SUCCESS) return undefined;
  const outcomes = requestSelectors.selectRequestData(state, request);
  return (outcomes as readonly InvitationOutcome[]).find(({ email }) => email === address)
    ?.isInvited;
}
