import type { EntityStatus } from "@/client/entityEnums";

/** Information about an uploaded file. Its content is available at `url`. */
export interface File {
  readonly id: string;
  readonly organizationId: string;
  readonly userId: string;
  readonly url: string;
  readonly name: string;
  readonly contentType: string;
  readonly size: number;
  readonly width?: number;
  readonly height?: number;
  readonly createdAt: number;
  readonly status: EntityStatus;
}
