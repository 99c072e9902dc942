import { useCallback, useRef, useState, type ComponentType } from "react";
import type { ValidationResult } from "@/components/common/form/formValidators";
import type { ValidatedInput } from "@/components/common/form/withInputValidation";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { blurFocusedField } from "@/platform/keyboard";
import { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector, useStore } from "@/store/views";

/** Identifies the request that creates a workspace. Pass this to the `requestSelectors`. */
export const workspaceCreationRequest = { requestType: RequestType.createWorkspace };

const { selectRequestIsLoading, selectRequestIsSuccess, selectRequestTimestamp } = requestSelectors;

/** Time of the last workspace creation. Views may miss a loading status, but not a new time. */
export const selectCreationSuccessTime = (state: RootState) =>
  selectRequestIsSuccess(state, workspaceCreationRequest)
    ? (selectRequestTimestamp(state, workspaceCreationRequest) ?? null)
    : null;

interface CreateWorkspaceOptions {
  /** Whether to clear the data of the previous workspace when the new one opens. */
  readonly switchToNewOrganization?: boolean;
}

export type CreateWorkspaceFormProps = ReturnType<typeof useCreateWorkspaceForm>;

/** Wraps a view and passes it the state and the callbacks of a form for a new workspace. */
export const withCreateWorkspaceForm = <Props extends object>(
  View: ComponentType<Props & CreateWorkspaceFormProps>,
) =>
  function CreateWorkspaceForm(props: Props & CreateWorkspaceOptions) {
    return <View {...props} {...useCreateWorkspaceForm(props)} />;
  };

function useCreateWorkspaceForm({ switchToNewOrganization }: CreateWorkspaceOptions) {
  const store = useStore();
  const nameInput = useRef<ValidatedInput>(null);
  const earlierCreationTime = useRef<number>(null);
  const [isWorkspaceNameValid, setIsWorkspaceNameValid] = useState(false);

  /** Accepts every text that is not empty, even if it contains only space characters. */
  const validateWorkspaceName = (text: string): ValidationResult => {
    const isValid = text !== "";
    setIsWorkspaceNameValid(isValid);
    return { isValid, message: isValid ? null : "Specify workspace name" };
  };

  return {
    isWorkspaceNameValid,
    isSubmittingCreateWorkspace: useSelector((state) =>
      selectRequestIsLoading(state, workspaceCreationRequest),
    ),
    validateWorkspaceName,
    setOuterWorkspaceNameInputRef: useCallback(
      (input: ValidatedInput | null) => {
        nameInput.current = input;
        earlierCreationTime.current = selectCreationSuccessTime(store.getState());
        // A modal has a new field each time it opens, and this field is empty.
        setIsWorkspaceNameValid(false);
      },
      [store],
    ),
    onCreateWorkspace: () => {
      const name = nameInput.current?.getValue();
      const state = store.getState();
      if (!name || selectRequestIsLoading(state, workspaceCreationRequest)) return;
      // The form stays visible for a moment after a success. Don't create a second workspace.
      const creationTime = selectCreationSuccessTime(state);
      if (creationTime && creationTime !== earlierCreationTime.current) return;
      blurFocusedField();
      store.dispatch(organizationsActions.onRegisterOrganization(name, switchToNewOrganization));
    },
    onChangeText: (text: string) => void validateWorkspaceName(text),
  };
}
