import { useCallback, useRef, useState, type ComponentType } from "react";
import type { ValidationResult } from "@/components/common/form/formValidators";
import type { ValidatedInput } from "@/components/common/form/withInputValidation";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { leaveField } from "@/platform/keyboard";
import { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector, useStore } from "@/store/views";

/** The request that makes a workspace. */
export const creation = { requestType: RequestType.createWorkspace };

const { selectRequestIsLoading, selectRequestIsSuccess, selectRequestTimestamp } = requestSelectors;

/** When the last workspace was made. Views learn late, and may never see that one was being made. */
export const selectCreationTime = (state: RootState) =>
  selectRequestIsSuccess(state, creation)
    ? (selectRequestTimestamp(state, creation) ?? null)
    : null;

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
  const earlierCreationTime = useRef<number>(null);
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
    setOuterWorkspaceNameInputRef: useCallback(
      (input: ValidatedInput | null) => {
        nameInput.current = input;
        earlierCreationTime.current = selectCreationTime(store.getState());
        // The field of a modal is a new one each time, and starts empty.
        setIsWorkspaceNameValid(false);
      },
      [store],
    ),
    onCreateWorkspace: () => {
      const name = nameInput.current?.getValue();
      const state = store.getState();
      if (!name || selectRequestIsLoading(state, creation)) return;
      // The form stays for a moment once the workspace is there: a second press would make another.
      const creationTime = selectCreationTime(state);
      if (creationTime && creationTime !== earlierCreationTime.current) return;
      leaveField();
      store.dispatch(organizationsActions.onRegisterOrganization(name, switchToNewOrganization));
    },
    onChangeText: (text: string) => void validateWorkspaceName(text),
  };
}
