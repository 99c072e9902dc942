import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { MoreHeaderButton } from "@/components/common/header/MoreHeaderButton";
import { useResolvedProject } from "@/components/space/screen/useResolvedProject";
import { i18n } from "@/i18n/i18nSetup";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface ProjectHeaderMoreButtonProps {
  readonly projectId: string;
}

/** Opens the settings of a space. Hidden for conversations, because they have no settings. */
export function ProjectHeaderMoreButton({ projectId }: ProjectHeaderMoreButtonProps) {
  const { projectId: openId } = useResolvedProject({ projectId });
  const isConversation = useSelector((state) => {
    const id = projectsSelectors.selectProjectIdByObjectId(state, { objectId: projectId });
    return projectsSelectors.selectProjectIsGroupOrDirectChat(state, { projectId: id });
  });
  if (isConversation || !openId) return null;
  return (
    <MoreHeaderButton
      label={i18n.t("Manage space")}
      onPress={() => NavigationService.navigate(Routes.MANAGE_SPACE, { projectId })}
    />
  );
}
