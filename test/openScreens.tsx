import type { ReactElement } from "react";
import { EntityType } from "@/client/entityEnums";
import { useMessageFetch } from "@/components/chat/list/useMessageFetch";
import { useKanbanBoard } from "@/components/kanban/useKanbanBoard";
import { useSpacesNavList } from "@/components/leftMenu/spaces/list/useSpacesNavList";
import { useProjectVisit } from "@/components/space/screen/useProjectVisit";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import type { RootStore } from "@/store/createStore";
import { StoreProvider, useSelector } from "@/store/views";

const { create } = require("react-test-renderer") as {
  readonly create: (element: ReactElement) => { readonly unmount: () => void };
};

interface OpenSpace {
  readonly organizationId: string;
  readonly projectId: string;
}

/**
 * Simulates the open side menu, and an open space with its board and chat. They fetch data as in
 * the app, but render nothing. The space closes when the user leaves its workspace.
 */
export function openScreens(store: RootStore, space: OpenSpace): () => void {
  const { unmount } = create(
    <StoreProvider store={store}>
      <SideMenu />
      <Workspace {...space} />
    </StoreProvider>,
  );
  return unmount;
}

function SideMenu() {
  useSpacesNavList();
  return null;
}

function Workspace({ organizationId, projectId }: OpenSpace) {
  const isOpen = useSelector(
    (state) => state.App.hasLoaded && selectCurrentIds(state).organizationId === organizationId,
  );
  return isOpen ? <Space projectId={projectId} /> : null;
}

function Space({ projectId }: { readonly projectId: string }) {
  useProjectVisit(projectId);
  useKanbanBoard(projectId);
  useMessageFetch({ objectId: projectId, objectType: EntityType.PROJECT_DATA }, 20);
  return null;
}
