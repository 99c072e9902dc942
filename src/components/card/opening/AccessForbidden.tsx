import { NavigationService } from "@/client/serviceContainer";
import { Button } from "@/components/common/Button";
import { MascotPlaceholder } from "@/components/common/MascotPlaceholder";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { i18n } from "@/i18n/i18nSetup";

interface AccessForbiddenProps {
  readonly text?: string;
}

/** Replaces content that the user has no access to. A button leads back to the previous screen. */
export const AccessForbidden = ({
  text = i18n.t("You don't have permissions to view this resource"),
}: AccessForbiddenProps) => (
  <MascotPlaceholder
    mascot={imageAssets.CHARACTER_32}
    title={i18n.t("Access Forbidden!")}
    subTitle={text}
  >
    <Button text={i18n.t("Go back")} onPress={() => NavigationService.pop()} />
  </MascotPlaceholder>
);
