import { AppNavigationContainer } from "@/navigation/AppNavigationContainer";
import { AppModals } from "./AppModals";
import { AppStateWrapper } from "./AppStateWrapper";
import { ArchivedWorkspaceModal, RemovedFromWorkspaceModal } from "./LostWorkspaceModals";
import { RootRedirect } from "./RootRedirect";
import { SplashOverlay } from "./SplashOverlay";

/** All that lives as long as the app is open. What comes later lies over what comes before it. */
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
