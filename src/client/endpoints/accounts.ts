/*
 * Describes the requests for signing in and out, registering, and reading or changing the current
 * user's account. The helpers build an endpoint from a verb, a `describe` function and a cookie
 * flag, and send nothing themselves. When `describe` later gets the arguments of a call, it
 * returns the path and, where needed, a body. The index spreads this object into one table with
 * the other groups, so a name repeated in a later group would replace the entry here.
 */
import { get, patch, post, put, remove } from "./defineEndpoint";
import { path } from "./path";

/**
 * The three register calls switch `sendsCookie` off; the other entries keep its default, true. In
 * `registerWithPassword` the names have defaults but stand before the required `timeZone`, so a
 * caller must pass `undefined` to get "". `registerWithApple` takes the time zone before the names
 * instead. Without an organization, `getUserInitialData` asks for `users/self/initialData/null`,
 * with the word "null" as the last segment. `removeUrlSecrets` finds device ids by the segment
 * `pushDevices`, so renaming that segment means changing its pattern too.
 */
export const accounts = {
  authenticateWithCookie: post((login: string, password: string) => ({
    path: path`authenticate/password`,
    body: { login, password, type: "cookie" },
  })),
  authenticateToOpenIdWithCookie: post((token: string) => ({
    path: path`authenticate/openId`,
    body: { token, type: "cookie" },
  })),
  authenticateToApple: post((token: string) => ({
    path: path`authenticate/apple`,
    body: { token, type: "cookie" },
  })),
  deauthenticate: post(() => ({ path: path`deauthenticate` })),
  registerWithPassword: put(
    (
      userId: string,
      email: string,
      password: string,
      firstName: string = "",
      lastName: string = "",
      timeZone: string,
    ) => ({
      path: path`users/${userId}`,
      body: { email, password, firstName, lastName, timeZone },
    }),
    { sendsCookie: false },
  ),
  registerWithOpenId: put(
    (userId: string, token: string, timeZone: string) => ({
      path: path`users/${userId}/openId`,
      body: { token, timeZone },
    }),
    { sendsCookie: false },
  ),
  registerWithApple: put(
    (userId: string, token: string, timeZone: string, firstName: string, lastName: string) => ({
      path: path`users/${userId}/apple`,
      body: { token, timeZone, firstName, lastName },
    }),
    { sendsCookie: false },
  ),

  getCurrentUser: get(() => ({ path: path`users/self` })),
  updateCurrentUser: patch((fields: object) => ({ path: path`users/self`, body: fields })),
  deleteCurrentUser: remove(() => ({ path: path`users/self` })),
  deleteUserAvatar: remove(() => ({ path: path`users/self/deleteAvatar` })),
  getUserInitialData: get((organizationId: string | null | undefined) => ({
    path: path`users/self/initialData/${organizationId ?? "null"}`,
  })),
  getOrganizations: get(() => ({ path: path`users/self/organizations` })),
  getUserOrganizationRoles: get(() => ({ path: path`users/self/organizationRoles` })),
  getUserProfile: get((organizationId: string) => ({
    path: path`users/self/${organizationId}/profile`,
  })),
  updateUserProfile: patch((organizationId: string, fields: object) => ({
    path: path`users/self/${organizationId}/profile`,
    body: fields,
  })),

  resetPasswordForUserEmail: post((email: string) => ({
    path: path`users/${email}/resetPassword`,
  })),
  changePassword: patch((currentPassword: string, newPassword: string) => ({
    path: path`users/self/password`,
    body: { currentPassword, newPassword },
  })),
  changePasswordForToken: patch((token: string, password: string) => ({
    path: path`users/password/token`,
    body: { password, token },
  })),
  emailUpdate: patch((currentPassword: string, email: string) => ({
    path: path`users/self/email`,
    body: { currentPassword, email },
  })),
  checkIfEmailExists: get((email: string) => ({ path: path`users/${email}` })),

  updateUserPushDevice: put((deviceId: string, deviceType: string) => ({
    path: path`users/self/pushDevices/${deviceId}`,
    body: { deviceType },
  })),
  deleteUserPushDevice: remove((deviceId: string) => ({
    path: path`users/self/pushDevices/${deviceId}`,
  })),

  getOrganizationUserStatuses: get((organizationId: string) => ({
    path: path`users/self/${organizationId}/userStatuses`,
  })),
  setUserStatus: patch((organizationId: string, status: object) => ({
    path: path`users/self/${organizationId}/userStatus`,
    body: status,
  })),
  deleteUserStatus: remove((organizationId: string) => ({
    path: path`users/self/${organizationId}/userStatus`,
  })),
};
