import { defineActions } from "@/store/actions";
import type {
  PortfolioTileViewSettingsBody,
  ViewContainerType,
  ViewSettings,
  ViewSettingsBody,
  ViewSettingsViewType,
} from "./ViewSettings";

/** What happens to the views that a person has set up. */
export const viewSettingsActions = defineActions("ViewSettingsModel", {
  onFetchViewSettings: (
    viewType: ViewSettingsViewType,
    containerType: ViewContainerType,
    containerId: string,
  ) => ({ viewType, containerType, containerId }),
  /** Makes a view that is linked to no other. */
  onCreateBaseViewSettings: (
    viewType: ViewSettingsViewType,
    containerType: ViewContainerType,
    containerId: string,
    viewSettingsBody: ViewSettingsBody,
  ) => ({ viewType, containerType, containerId, viewSettingsBody }),
  /** Stores a view, and links it to its base where it has one. */
  onCreateViewSettings: (
    viewSettings: ViewSettings,
    viewSettingsBody: ViewSettingsBody,
    baseViewSettingsId?: string,
  ) => ({ viewSettings, viewSettingsBody, baseViewSettingsId }),
  onUpdateViewSettings: (viewId: string, settings: Partial<ViewSettings>) => ({ viewId, settings }),
  onUpdateViewSettingsBody: (viewId: string, settings: Partial<PortfolioTileViewSettingsBody>) => ({
    viewId,
    settings,
  }),
  onDeleteViewSettings: (viewId: string) => ({ viewId }),
  onDeleteViewSettingsSuccess: (viewId: string, baseViewId?: string) => ({ viewId, baseViewId }),
});

export type ViewSettingsAction<Name extends keyof typeof viewSettingsActions> = ReturnType<
  (typeof viewSettingsActions)[Name]
>;
