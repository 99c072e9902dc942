import { useState } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Button } from "@/components/common/Button";
import { MascotPlaceholder } from "@/components/common/MascotPlaceholder";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { CreateSpaceModal } from "@/components/leftMenu/spaces/create/CreateSpaceModal";
import { i18n } from "@/i18n/i18nSetup";
import { isIOS } from "@/platform/platformInfo";

/** Shown to a user who has no spaces and no conversations. */
export function FirstProjectPlaceholderScreen() {
  const [isModalOpen, setIsModalOpen] = useState(false);
  return (
    <>
      <MascotPlaceholder
        mascot={imageAssets.CHARACTER_1}
        title={i18n.t("Hello there!")}
        subTitle={i18n.t(
          "Looks like you are not a member of any Space. Create one by clicking button below or browse existing spaces.",
        )}
      >
        <Button
          text={i18n.t("Create Space")}
          onPress={() =>
            isIOS ? NavigationService.navigate(Routes.CREATE_SPACE) : setIsModalOpen(true)
          }
        />
      </MascotPlaceholder>
      {!isIOS && <CreateSpaceModal isVisible={isModalOpen} onClose={() => setIsModalOpen(false)} />}
    </>
  );
}
