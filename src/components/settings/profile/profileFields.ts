import {
  isValidEmail,
  isValidFullName,
  isValidNickname,
  type ValidationResult,
} from "@/components/common/form/formValidators";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { splitFullName } from "@/models/accounts/users/userNames";
import { isIOS } from "@/platform/platformInfo";
import type { AnyAction } from "@/store/actions";
import type { RootStore } from "@/store/createStore";
import type { RootState } from "@/store/rootState";

/** Field of the signed-in user's profile. */
export interface ProfileField {
  readonly selectText: (state: RootState) => string;
  readonly validate: (text: string) => ValidationResult;
  readonly update: (userId: string, text: string) => readonly AnyAction[];
}

export const fullNameField: ProfileField = {
  selectText: usersSelectors.selectCurrentUserFullName,
  validate: (text) => isValidFullName(text, true),
  update(userId, text) {
    const { firstName, lastName } = splitFullName(text);
    return [
      usersActions.onFirstNameUpdate(userId, firstName),
      usersActions.onLastNameUpdate(userId, lastName),
    ];
  },
};

export const nicknameField: ProfileField = {
  selectText: usersSelectors.selectCurrentUserNickname,
  // On Android, the nickname may be empty.
  validate: (text) =>
    text || isIOS ? isValidNickname(text, true) : { isValid: true, message: null },
  update: (userId, text) => [usersActions.onNicknameUpdate(userId, text)],
};

export const emailField: ProfileField = {
  selectText: usersSelectors.selectCurrentUserEmail,
  validate: (text) => isValidEmail(text, true),
  update: (userId, text) => [usersActions.onEmailUpdate(userId, text)],
};

interface Edit {
  readonly field: ProfileField;
  readonly text: string;
}

/**
 * Updates the edited fields in the store, and sends the whole profile to the service. Pass only
 * changed fields. An unchanged full name could be split into a different first and last name.
 */
export function saveProfile(store: RootStore, edits: readonly Edit[]) {
  const userId = usersSelectors.selectCurrentUserId(store.getState());
  if (!userId) return;
  edits.flatMap(({ field, text }) => field.update(userId, text)).forEach(store.dispatch);
  store.dispatch(usersActions.onUpdateUser(null, true));
}
