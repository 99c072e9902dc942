import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { FetchError, ServerError, ServiceError } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import { isImage } from "@/models/chat/files/contentTypes";
import { getThumbnailUrl } from "@/models/chat/files/imageUtils";
import { uploadFile } from "@/models/chat/files/uploadFile";
import { sha256 } from "@/platform/sha256";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { edit, send } from "@/store/edits/edit";
import { takeLatestEdits } from "@/store/edits/latestEdits";
import { call, put, select, takeEvery, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { usersActions } from "./actions";
import { prepareErrorMessageForUser } from "./prepareErrorMessageForUser";
import { usersSelectors } from "./selectors";
import type { User } from "./User";

const { restApiClient, userContext } = VendaroClient;

type UsersAction<Name extends keyof typeof usersActions> = ReturnType<(typeof usersActions)[Name]>;

/** Saves the changes that the signed-in user makes to the profile. */
export function* usersWorkflows(): Workflow {
  yield* takeLatestEdits(usersActions.onUpdateUser, {
    getEdit: ({ payload: { userSettings, ignoreDebounce } }) => ({
      id: userContext.getUserId() ?? "",
      // Show an alert after a new email address is saved. Profile screens show none, because they
      // end each save with an action without settings, which resets this flag.
      fields: { ...userSettings, shouldConfirmEmail: Boolean(userSettings?.email) },
      ignoreDebounce,
    }),
    createShowAction: (id, { shouldConfirmEmail: _, ...userSettings }) =>
      createProfileEditAction(id, userSettings),
    save: saveProfile,
    revertOnFailure: true,
  });
  for (const change of [
    usersActions.onFirstNameUpdate,
    usersActions.onLastNameUpdate,
    usersActions.onNicknameUpdate,
    usersActions.onEmailUpdate,
  ]) {
    yield* takeEvery(change, ({ payload: { userId: _, ...userSettings } }) =>
      put(usersActions.onUpdateUser(userSettings)),
    );
  }
  yield* takeEvery(usersActions.onAvatarUpdate, onAvatarUpdate);
  yield* takeEvery(usersActions.onAvatarUpload, onAvatarUpload);
  yield* takeEvery(usersActions.onGravatarSet, onGravatarSet);
}

const createProfileEditAction = (id: string, fields: Partial<User>) =>
  usersActions.onUpdateUserSuccess(
    successResult("onUpdateUserSuccess", { user: { ...fields, id } }),
  );

/** Sends the whole profile. The store already contains the user's changes. */
function* saveProfile(
  _userId: string,
  { shouldConfirmEmail, ...userSettings }: Partial<User> & { readonly shouldConfirmEmail: boolean },
): Workflow<boolean> {
  const isSaved = yield* trackRequest(
    "updateCurrentUser",
    undefined,
    function* () {
      const user = yield* select(usersSelectors.selectCurrentUser);
      if (!user) throw new Error("Nobody is signed in");
      yield* send(restApiClient.updateCurrentUser, getProfileFields(user));
    },
    {
      data: { userSettings },
      onFailure: (error) =>
        usersActions.onUpdateUserFailure(
          createActionResult({
            code: "onUpdateUserFailure",
            error: new Error(getErrorReason(error)),
          }),
        ),
    },
  );
  if (isSaved && shouldConfirmEmail)
    yield* showAlert(HumanMessageKind.success, "Your email is changed");
  return isSaved;
}

const getProfileFields = ({ firstName, lastName, avatarUrl, nickname, email, locale }: User) => ({
  firstName,
  lastName,
  avatarUrl,
  nickname,
  email,
  locale,
});

function getErrorReason(error: unknown): string | undefined {
  if (error instanceof ServerError) return "Internal error";
  if (error instanceof FetchError) return "Fetch error";
  return error instanceof ServiceError
    ? prepareErrorMessageForUser(error.params.body)
    : "unkown error";
}

/** Sets the avatar to an image URL, or removes the avatar if there is no URL. */
function* onAvatarUpdate({
  payload: { userId, avatarUrl },
}: UsersAction<"onAvatarUpdate">): Workflow {
  try {
    if (!avatarUrl) {
      const removal = [createProfileEditAction(userId, { avatarUrl: null })];
      yield* edit(removal, () => send(restApiClient.deleteUserAvatar), { revertOnFailure: true });
    }
    yield* put(usersActions.onUpdateUser({ avatarUrl: avatarUrl || null }, true));
  } catch (error) {
    reportError(error, { avatarUrl });
  }
}

function* onAvatarUpload({ payload: { file } }: UsersAction<"onAvatarUpload">): Workflow {
  if (!file) return;
  try {
    if (!isImage(file.type)) throw new Error(`No picture: ${file.type}`);
    const url = yield* uploadFile(file);
    yield* put(usersActions.onUpdateUser({ avatarUrl: getThumbnailUrl(url) }, true));
  } catch (error) {
    reportError(error);
    yield* showAlert(HumanMessageKind.error, "Error while uploading avatar");
  }
}

/** Sets the avatar to the image that Gravatar has for the user's email address. */
function* onGravatarSet(): Workflow {
  try {
    const email = yield* select(usersSelectors.selectCurrentUserEmail);
    const hash = yield* call(sha256, email.trim().toLowerCase());
    const avatarUrl = `https://www.gravatar.com/avatar/${hash}?s=200`;
    yield* put(usersActions.onUpdateUser({ avatarUrl }, true));
  } catch (error) {
    reportError(error);
    yield* showAlert(HumanMessageKind.error, "Error while setting gravatar");
  }
}

const showAlert = (kind: HumanMessageKind, text: string): Workflow =>
  put(popUpAlertsActions.onAddAlert(createAlertContent(kind, i18n.t(text))));
