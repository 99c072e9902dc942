import type { EntityStatus } from "@/client/entityEnums";

/** What is known of a file that somebody has sent. */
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
