import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { useSpaceCreationCheck } from "@/components/common/spaces/useSpaceCreationCheck";
import { i18n } from "@/i18n/i18nSetup";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { generateUuid } from "@/store/ids";
import { useDispatch } from "@/store/views";

/** Creates a space from the data in the form, and opens the space. */
export function CreateSpaceHeaderButton() {
  const dispatch = useDispatch();
  const checkCanCreateSpace = useSpaceCreationCheck();
  const onCreateSpace = () => {
    if (!checkCanCreateSpace()) return;
    const projectId = generateUuid("space");
    dispatch(createSpaceActions.onCreateSpace(projectId));
    dispatch(createSpaceActions.onResetCreateSpaceData());
    NavigationService.reset(Routes.PROJECT, { projectId });
  };
  return <HeaderButton text={i18n.t("Create")} onPress={onCreateSpace} />;
}
