import { getSecondsFromTimestamp } from "@/i18n/dateUtils";
import { reportError } from "./reportError";

/** Sends data about the user to an external messaging service, if tracking is enabled. */
abstract class AbstractCustomerMessagingPlatform<Data, Payload> {
  constructor(private readonly isTrackingEnabled: boolean) {}

  abstract readonly getPayload: (data: Data) => Payload;
  abstract readonly sendData: (payload: Payload) => void;

  readonly propagateData = (data: Data) => {
    if (!this.isTrackingEnabled) return;
    try {
      this.sendData(this.getPayload(data));
    } catch (error) {
      reportError(error);
    }
  };
}

interface CustomerData {
  readonly currentUserId: string;
  readonly email: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly organizationId: string;
  readonly organizationName: string;
  readonly phoneNumber?: string;
  readonly organizationRole: string;
  readonly organizationCreatedAt?: number | null;
  readonly organizationUserCount: number;
}

declare global {
  /** Global object of the messaging service. It exists only on pages that load its script. */
  var UE: { pageHit(payload: object): void } | undefined;
}

export class UserComClient extends AbstractCustomerMessagingPlatform<CustomerData, object> {
  constructor(
    private readonly apiKey: string | undefined,
    isTrackingEnabled: boolean,
  ) {
    super(isTrackingEnabled);
  }

  readonly getPayload = (data: CustomerData) => ({
    apiKey: this.apiKey,
    user_id: data.currentUserId,
    email: data.email,
    name: `${data.firstName} ${data.lastName}`,
    current_organization_id: data.organizationId,
    current_organization_name: data.organizationName,
    phone_number: data.phoneNumber,
    "Organization role": data.organizationRole,
    company: {
      company_id: data.organizationId,
      name: data.organizationName,
      created_at: data.organizationCreatedAt
        ? getSecondsFromTimestamp(data.organizationCreatedAt)
        : null,
      size: data.organizationUserCount,
    },
  });

  readonly sendData = (payload: object) => {
    if (!this.apiKey) throw new Error("UserCom API key not provided");
    if (!globalThis.UE) throw new Error("UserCom client not initialized");
    globalThis.UE.pageHit(payload);
  };
}
