import { useRef, useState, type ComponentType } from "react";
import { doNothing } from "@/components/common/doNothing";
import { isValidEmail, type ValidationResult } from "@/components/common/form/formValidators";
import { useTypedText } from "@/components/common/form/useTypedText";
import { inviteUser } from "@/components/common/people/inviteUser";
import { useStore } from "@/store/views";

export type InviteUserProps = InviteUserModalProps & ReturnType<typeof useInviteUser>;

interface InviteUserModalProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
}

/** Invites users by email. The result message stays when the modal is closed and opened again. */
export const withInviteUser = (View: ComponentType<InviteUserProps>) =>
  function InviteUser(props: InviteUserModalProps) {
    return <View {...props} {...useInviteUser()} />;
  };

const initialValidation: ValidationResult = { isValid: true, message: null };

function useInviteUser() {
  const store = useStore();
  const { readText, inputProps } = useTypedText();
  const [validation, setValidation] = useState(initialValidation);
  /** Called when the user types again, to ignore the outcome of the last invitation. */
  const stopWaiting = useRef(doNothing);

  const onInvite = () => {
    const typed = readText();
    const result = isValidEmail(typed, true);
    setValidation(result);
    if (!result.isValid) return;
    const email = typed.toLowerCase();
    inputProps.onChangeText("");
    stopWaiting.current = inviteUser(store, { email, source: "team-menu" }, (isInvited) => {
      if (!isInvited) inputProps.onChangeText(typed);
      setValidation({
        isValid: isInvited,
        message: isInvited
          ? `You successfuly invited ${email}`
          : "Something wen't wrong. Try again later.",
      });
    });
  };

  return {
    ...validation,
    inputProps: {
      ...inputProps,
      onChangeText: (text: string) => {
        inputProps.onChangeText(text);
        stopWaiting.current();
      },
    },
    onInvite,
  };
}
