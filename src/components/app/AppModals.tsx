import { useState } from "react";
import { ImagePreviewModal } from "@/components/common/attachments/ImagePreviewModal";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { useSelector } from "@/store/views";
import { RateUsPrompt } from "./rateUs/RateUsPrompt";

/** Modals that belong to no screen. They are not needed before the first sign-in. */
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
