import { EventEmitter } from "./EventEmitter";

type UserContextEvents = {
  "user-changed": [userId: string | undefined];
  "organization-changed": [organizationId: string | undefined];
};

/** Ids of the signed-in user and the current workspace. Notifies listeners of changes. */
export class UserContext {
  private userId: string | undefined;
  private organizationId: string | undefined;

  constructor(private readonly eventEmitter = new EventEmitter<UserContextEvents>()) {}

  readonly getUserId = () => this.userId;

  readonly setUserId = (userId?: string) => {
    this.userId = userId;
    this.eventEmitter.emit("user-changed", userId);
  };

  readonly getOrganizationId = () => this.organizationId;

  readonly setOrganizationId = (organizationId?: string) => {
    this.organizationId = organizationId;
    this.eventEmitter.emit("organization-changed", organizationId);
  };

  readonly getEventEmitter = () => this.eventEmitter;
}
