/** A third-party app, which users can allow to access the service. */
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

/** Name and OAuth settings of a third-party app. */
export interface OAuthClient {
  readonly id: string;
  readonly name: string;
  readonly thumbnailUrl: string | null;
  readonly clientSecret: string;
  /** URLs to which users may return after they have authorized the app. */
  readonly redirectUris: readonly string[];
}

/** A connection between a workspace and an external application. */
export interface OAuth1Connection {
  readonly id: string;
  readonly organizationId: string;
  readonly applicationName: string;
}
