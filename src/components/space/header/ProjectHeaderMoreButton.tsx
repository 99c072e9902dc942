import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton, headerButtonStyles } from "@/components/common/header/HeaderButton";
import { MoreVerticalIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface ProjectHeaderMoreButtonProps {
  readonly projectId: string;
}

/** Leads to all that can be changed about a space. Conversations have no such place. */
export function ProjectHeaderMoreButton({ projectId }: ProjectHeaderMoreButtonProps) {
  const isConversation = useSelector((state) => {
    const id = projectsSelectors.selectProjectIdByObjectId(state, { objectId: projectId });
    return projectsSelectors.selectProjectIsGroupOrDirectChat(state, { projectId: id });
  });
  if (isConversation) return null;
  return (
    <HeaderButton
      label={i18n.t("Manage space")}
      icon={
        <MoreVerticalIcon
          svgProps={{ style: headerButtonStyles.moreVerticalIcon }}
          currentColor={colors.whiteTwoColor}
        />
      }
      onPress={() => NavigationService.navigate(Routes.MANAGE_SPACE, { projectId })}
    />
  );
}
