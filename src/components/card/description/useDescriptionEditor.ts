import { useState } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";

/**
 * Manages the description while the user edits it. If the user leaves the screen without pressing
 * "Save description", the changes are discarded.
 */
export function useDescriptionEditor(taskId: string) {
  const dispatch = useDispatch();
  const card = { taskId };
  const projectId = useSelector((state) => tasksSelectors.selectProjectIdByTaskId(state, card));
  const { text, readText, isOutdated, inputProps } = useTypedText({
    objectId: taskId,
    storedText: useSelector((state) => tasksSelectors.selectTaskDescription(state, card)),
  });
  const [isAskingToReplace, setIsAskingToReplace] = useState(false);

  const close = () => {
    dispatch(tasksActions.onSetIsTaskDescriptionDirty(false));
    NavigationService.navigate(Routes.CARD_DETAILS, { projectId, taskId });
  };
  const save = () => {
    dispatch(tasksActions.onTaskUpdate(taskId, { description: readText() }, true));
    close();
  };
  return {
    description: text,
    readDescription: readText,
    onChangeDescription(newText: string) {
      inputProps.onChangeText(newText);
      dispatch(tasksActions.onSetIsTaskDescriptionDirty(true));
    },
    onSaveDescription: () => (isOutdated ? setIsAskingToReplace(true) : save()),
    onCancelEditingDescription: close,
    /**
     * Props of the modal that opens if another user has changed the description in the meantime. It
     * asks whether to overwrite that change.
     */
    overwriteModalProps: {
      isVisible: isAskingToReplace,
      onClose: () => setIsAskingToReplace(false),
      onDelete: save,
    },
  };
}
