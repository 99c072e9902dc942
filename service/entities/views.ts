/** A view as a person has set it up. */
export interface ViewSettings {
  readonly id: string;
  readonly userId: string;
  readonly viewType: string;
  readonly containerType: string;
  readonly containerId: string;
  readonly createdAt: number;
  readonly updatedAt: number;
  /** The service does not look into them. */
  readonly settings: object;
  /** The view that it is linked to. */
  readonly baseId: string | null;
}
