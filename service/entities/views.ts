/** A user's settings for a view of a workspace, space or card. */
export interface ViewSettings {
  readonly id: string;
  readonly userId: string;
  readonly viewType: string;
  readonly containerType: string;
  readonly containerId: string;
  readonly createdAt: number;
  readonly updatedAt: number;
  /** This local service only stores the settings. */
  readonly settings: object;
  /** Id of the view that this view is linked to. Null if it is not linked. */
  readonly baseId: string | null;
}
