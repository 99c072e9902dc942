import { ImagePreviewModal } from "@/components/common/attachments/ImagePreviewModal";
import { RateUsPrompt } from "./rateUs/RateUsPrompt";

/** The modals that belong to no screen. */
export const AppModals = () => (
  <>
    <RateUsPrompt />
    <ImagePreviewModal />
  </>
);
