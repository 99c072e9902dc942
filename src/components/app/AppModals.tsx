import { useState } from "react";
import { ImagePreviewModal } from "@/components/common/attachments/ImagePreviewModal";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { useSelector } from "@/store/views";
import { RateUsPrompt } from "./rateUs/RateUsPrompt";

/** The modals that belong to no screen. They load with the first sign-in, as nobody needs them before. */
export function AppModals() {
  const isSignedIn = useSelector(currentUserSelectors.isAuthenticated);
  const [areNeeded, setAreNeeded] = useState(isSignedIn);
  if (isSignedIn && !areNeeded) setAreNeeded(true);
  return (
    areNeeded && (
      <>
        <RateUsPrompt />
        <ImagePreviewModal />
      </>
    )
  );
}
