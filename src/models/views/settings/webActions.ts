import { defineActions } from "@/store/actions";
import type {
  PortfolioTileViewSettingsBody,
  ViewContainerType,
  ViewSettings,
  ViewSettingsBody,
  ViewSettingsViewType,
} from "./webViewSettings";

/** Actions for the views that the user has configured. */
export const viewSettingsActions = defineActions("ViewSettingsModel", {
  onFetchViewSettings: (
    viewType: ViewSettingsViewType,
    containerType: ViewContainerType,
    containerId: string,
  ) => ({ viewType, containerType, containerId }),
  /** Creates a view that is not linked to another view. */
  onCreateBaseViewSettings: (
    viewType: ViewSettingsViewType,
    containerType: ViewContainerType,
    containerId: string,
    viewSettingsBody: ViewSettingsBody,
  ) => ({ viewType, containerType, containerId, viewSettingsBody }),
  /** Stores a view. Links it to another view if `baseViewSettingsId` is given. */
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
