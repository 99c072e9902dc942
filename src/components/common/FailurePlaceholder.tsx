import { i18n } from "@/i18n/i18nSetup";
import { Button } from "./Button";
import { MascotPlaceholder } from "./MascotPlaceholder";
import { imageAssets } from "./tokens/imageAssets";

interface FailurePlaceholderProps {
  /** Explains what went wrong. */
  readonly text: string;
  readonly buttonText?: string;
  readonly onPress: () => void;
}

/** Fills a screen whose content can't be loaded. By default, the button offers to try again. */
export const FailurePlaceholder = ({
  text,
  buttonText = i18n.t("Retry"),
  onPress,
}: FailurePlaceholderProps) => (
  <MascotPlaceholder
    mascot={imageAssets.CHARACTER_9}
    title={i18n.t("Houston, we have a problem!")}
    subTitle={text}
  >
    <Button text={buttonText} onPress={onPress} />
  </MascotPlaceholder>
);
