import { AppNavigationContainer } from "@/navigation/AppNavigationContainer";
import { AppModals } from "./AppModals";
import { AppStateWrapper } from "./AppStateWrapper";
import { ArchivedWorkspaceModal, RemovedFromWorkspaceModal } from "./LostWorkspaceModals";
import { RootRedirect } from "./RootRedirect";
import { SplashOverlay } from "./SplashOverlay";

/** Renders everything that stays mounted while the app is open. Later views cover earlier ones. */
export const App = () => (
  <>
    <AppNavigationContainer />
    <AppStateWrapper />
    <RootRedirect />
    <SplashOverlay />
    <RemovedFromWorkspaceModal />
    <ArchivedWorkspaceModal />
    <AppModals />
  </>
);
