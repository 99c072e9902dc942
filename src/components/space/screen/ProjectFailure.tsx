import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Button } from "@/components/common/Button";
import { MascotPlaceholder } from "@/components/common/MascotPlaceholder";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { i18n } from "@/i18n/i18nSetup";

interface ProjectFailureProps {
  readonly text: string;
}

/** Says why there is nothing to open, and leads away. */
export const ProjectFailure = ({ text }: ProjectFailureProps) => (
  <MascotPlaceholder
    mascot={imageAssets.CHARACTER_9}
    title={i18n.t("Houston, we have a problem!")}
    subTitle={text}
  >
    <Button
      text={i18n.t("Go to main page")}
      onPress={() => NavigationService.reset(Routes.PROJECT_LOADER)}
    />
  </MascotPlaceholder>
);
