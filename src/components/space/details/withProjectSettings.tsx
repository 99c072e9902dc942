import { useState, type ComponentType } from "react";
import { useTypedText } from "@/components/common/form/useTypedText";
import { i18n } from "@/i18n/i18nSetup";
import { selectIsProjectEditable } from "@/models/spaces/people/projectRights";
import { projectsActions } from "@/models/spaces/projects/actions";
import type { Project } from "@/models/spaces/projects/Project";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface ProjectSettingsProps {
  readonly projectId: string;
}

export type ProjectSettingsViewProps = ReturnType<typeof useProjectSettings>;

export const withProjectSettings = (View: ComponentType<ProjectSettingsViewProps>) =>
  function ProjectSettings({ projectId }: ProjectSettingsProps) {
    return <View {...useProjectSettings(projectId)} />;
  };

function useProjectSettings(projectId: string) {
  const dispatch = useDispatch();
  const project = { projectId };
  const update = (fields: Partial<Project>) =>
    void dispatch(projectsActions.onProjectUpdate(projectId, fields));

  const spaceName = useTypedText({
    objectId: projectId,
    storedText: useSelector((state) => projectsSelectors.selectProjectName(state, project)),
    onSave: (name) => name && update({ name }),
  });
  const spacePurpose = useTypedText({
    objectId: projectId,
    storedText: useSelector((state) => projectsSelectors.selectProjectDescription(state, project)),
    onSave: (description) => update({ description }),
  });

  const [isNameMissing, setIsNameMissing] = useState(false);

  return {
    spaceNameInput: {
      ...spaceName.inputProps,
      onBlur: () => {
        spaceName.inputProps.onBlur();
        setIsNameMissing(!spaceName.readText());
      },
    },
    spaceNameInputValidationMessage:
      isNameMissing && !spaceName.text ? i18n.t("Don' forget about space name") : null,
    spacePurposeInput: spacePurpose.inputProps,
    spaceColor: useSelector((state) => projectsSelectors.selectProjectColor(state, project)),
    onUpdateSpaceColor: (color: string) => update({ color }),
    isPrivate: useSelector((state) => projectsSelectors.selectProjectIsPrivate(state, project)),
    onSetIsPrivate: (isPrivate: boolean) => update({ isPrivate }),
    isProjectEditable: useSelector((state) => selectIsProjectEditable(state, project)),
  };
}
