export const LocalStorageBaseKeyName = {
  MESSAGE_READ: "messageRead",
  MESSAGE_KEYPRESS: "messageKeypress",
  PROJECT_LAST_OPENED_PANEL: "projectLastOpenedPanel",
  IS_RIGHT_PANEL_OPENED: "isRightPanelOpened",
  DID_USER_CLOSE_MODAL_ULTIMATELY: "didUserCloseModalUltimately",
} as const;

/** Creates a function that builds storage keys, such as "messageRead::CHAT-ID::USER-ID". */
const createKeyBuilder =
  <Parts extends (string | null | undefined)[]>(base: string) =>
  (...parts: Parts) =>
    [base, ...parts].join("::");

type TwoIds = [id: string | null | undefined, userId: string | null | undefined];

export const makeObjectReadId = createKeyBuilder<TwoIds>(LocalStorageBaseKeyName.MESSAGE_READ);
export const makeObjectKeyPressId = createKeyBuilder<TwoIds>(
  LocalStorageBaseKeyName.MESSAGE_KEYPRESS,
);
export const makeProjectLastOpenedPanelId = createKeyBuilder<[projectId: string]>(
  LocalStorageBaseKeyName.PROJECT_LAST_OPENED_PANEL,
);
export const makeIsRightPanelOpenedId = createKeyBuilder<[id: string]>(
  LocalStorageBaseKeyName.IS_RIGHT_PANEL_OPENED,
);
export const makeDidUserCloseModalUltimatelyId = createKeyBuilder<TwoIds>(
  LocalStorageBaseKeyName.DID_USER_CLOSE_MODAL_ULTIMATELY,
);
