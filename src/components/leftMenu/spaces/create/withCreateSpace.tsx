import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useFormField } from "@/components/common/form/useFormField";
import { useSpaceCreationCheck } from "@/components/common/spaces/useSpaceCreationCheck";
import { projectsActions } from "@/models/spaces/projects/actions";
import { getRandomProjectColor } from "@/models/spaces/projects/ProjectColors";
import { generateUuid } from "@/store/ids";
import { useDispatch } from "@/store/views";

export type CreateSpaceProps = ReturnType<typeof useCreateSpaceProps>;

interface CreateSpaceOptions {
  readonly onClose: () => void;
}

/** Passes to a view the fields for a new space, and a callback that creates and opens the space. */
export const withCreateSpace = (View: ComponentType<CreateSpaceProps>) =>
  function CreateSpaceForm(options: CreateSpaceOptions) {
    return <View {...useCreateSpaceProps(options)} />;
  };

function useCreateSpaceProps({ onClose }: CreateSpaceOptions) {
  const dispatch = useDispatch();
  const checkCanCreateSpace = useSpaceCreationCheck();
  const spaceNameInput = useFormField(validateSpaceName);
  const [selectedColor, onChangeSelectedColor] = useState(getRandomProjectColor);
  const [isPrivate, onSetIsPrivate] = useState(false);

  const onCreateSpace = () => {
    const name = spaceNameInput.getValidText();
    if (!name) {
      spaceNameInput.focus();
      return;
    }
    if (!checkCanCreateSpace()) return;
    const id = generateUuid("space");
    dispatch(projectsActions.onProjectCreate({ id, name, color: selectedColor, isPrivate }));
    onClose();
    NavigationService.navigate(Routes.PROJECT, { projectId: id });
  };

  return {
    spaceNameInput,
    selectedColor,
    onChangeSelectedColor,
    isPrivate,
    onSetIsPrivate,
    onCreateSpace,
  };
}

const validateSpaceName = (text: string) =>
  text ? { isValid: true, message: null } : { isValid: false, message: "Specify space name" };
