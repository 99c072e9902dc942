import { useCallback, useRef, useState, type ComponentType } from "react";
import type { ValidationResult } from "@/components/common/form/formValidators";
import type { ValidatedInput } from "@/components/common/form/withInputValidation";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { leaveField } from "@/platform/keyboard";
import { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector, useStore } from "@/store/views";

/** The request that makes a workspace. */
export const creation = { requestType: RequestType.createWorkspace };

const { selectRequestIsLoading } = requestSelectors;

interface SwitchProps {
  /** Clears what is known of the last workspace, too. */
  readonly switchToNewOrganization?: boolean;
}

export type CreateWorkspaceFormProps = ReturnType<typeof useCreateWorkspaceForm>;

/** Gives a view what a form for the name of a new workspace needs. */
export const withCreateWorkspaceForm = <Props extends object>(
  View: ComponentType<Props & CreateWorkspaceFormProps>,
) =>
  function CreateWorkspaceForm(props: Props & SwitchProps) {
    return <View {...props} {...useCreateWorkspaceForm(props)} />;
  };

function useCreateWorkspaceForm({ switchToNewOrganization }: SwitchProps) {
  const store = useStore();
  const nameInput = useRef<ValidatedInput>(null);
  const [isWorkspaceNameValid, setIsWorkspaceNameValid] = useState(false);

  /** A name of blanks is one. */
  const validateWorkspaceName = (text: string): ValidationResult => {
    const isValid = text !== "";
    setIsWorkspaceNameValid(isValid);
    return { isValid, message: isValid ? null : "Specify workspace name" };
  };

  return {
    isWorkspaceNameValid,
    isSubmittingCreateWorkspace: useSelector((state) => selectRequestIsLoading(state, creation)),
    validateWorkspaceName,
    setOuterWorkspaceNameInputRef: useCallback((input: ValidatedInput | null) => {
      nameInput.current = input;
      // The field of a modal is a new one each time, and starts empty.
      setIsWorkspaceNameValid(false);
    }, []),
    onCreateWorkspace: () => {
      const name = nameInput.current?.getValue();
      if (!name || selectRequestIsLoading(store.getState(), creation)) return;
      leaveField();
      store.dispatch(organizationsActions.onRegisterOrganization(name, switchToNewOrganization));
    },
    onChangeText: (text: string) => void validateWorkspaceName(text),
  };
}
