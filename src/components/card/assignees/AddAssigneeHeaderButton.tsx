import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { i18n } from "@/i18n/i18nSetup";

interface AddAssigneeHeaderButtonProps {
  readonly taskId: string;
}

export const AddAssigneeHeaderButton = ({ taskId }: AddAssigneeHeaderButtonProps) => (
  <HeaderButton
    text={i18n.t("Add")}
    onPress={() => NavigationService.navigate(Routes.MANAGE_CARD_ASSIGNEES_ADD, { taskId })}
  />
);
