import { AppNavigationContainer } from "@/navigation/AppNavigationContainer";
import { AppModals } from "./AppModals";
import { AppStateWrapper } from "./AppStateWrapper";
import { ArchivedWorkspaceModal, RemovedFromWorkspaceModal } from "./LostWorkspaceModals";
import { RootRedirect } from "./RootRedirect";
import { SplashOverlay } from "./SplashOverlay";

/** Views that stay mounted while the app is open. Each one covers those listed before it. */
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
