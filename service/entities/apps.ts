/** An app that somebody has made, and that reaches the service for people who allow it. */
export interface App {
  readonly id: string;
  readonly oauthClientId: string;
}

export interface UserInApp {
  readonly id: string;
  readonly appId: string;
  readonly userId: string;
  readonly role: "owner" | "collaborator";
}

/** How the service knows an app. */
export interface OAuthClient {
  readonly id: string;
  readonly name: string;
  readonly thumbnailUrl: string | null;
  readonly clientSecret: string;
  /** Where people may be sent back to. */
  readonly redirectUris: readonly string[];
}

/** Another application to which a workspace is connected. */
export interface OAuth1Connection {
  readonly id: string;
  readonly organizationId: string;
  readonly applicationName: string;
}
