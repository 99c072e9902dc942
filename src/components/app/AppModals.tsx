import { ImagePreviewModal } from "@/components/common/attachments/ImagePreviewModal";

/** The modals that belong to no screen: any of them opens these through the store. */
export const AppModals = () => <ImagePreviewModal />;
