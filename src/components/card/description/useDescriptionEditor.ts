import { useState } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";

/** Holds the edited description. Leaving the screen without saving discards the changes. */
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
    /** Props of the modal that asks whether to overwrite another user's newer description. */
    overwriteModalProps: {
      isVisible: isAskingToReplace,
      onClose: () => setIsAskingToReplace(false),
      onDelete: save,
    },
  };
}
