import { i18mark, i18n } from "@/i18n/i18nSetup";
import { splitFullName } from "@/models/accounts/users/userNames";

// These validators don't trim the text, because it is sent to the service as the user typed it.

const MIN_PASSWORD_LENGTH = 4;

const messages = {
  noEmail: i18mark("Looks like you forget about email"),
  notOneAt: i18mark("An email address must contain a single @"),
  wrongDomain: i18mark("The portion after the @ is invalid"),
  noPassword: i18mark("Don't forget about password"),
  shortPassword: i18mark("Password must be at least 4 characters"),
  noName: i18mark("Looks like you forget about name"),
  halfName: i18mark("Field must contain your name and surname e.g. Jane Smith"),
};

export interface ValidationResult {
  readonly isValid: boolean;
  /** Explains why the text is invalid. Null if the text is valid. */
  readonly message: string | null;
}

/** Result of a validator: a boolean, or a `ValidationResult` if `withMessage` is true. */
type ValidatorResult<WithMessage extends boolean> = WithMessage extends true
  ? ValidationResult
  : boolean;

function createValidatorResult<WithMessage extends boolean>(
  message: string | null,
  withMessage?: WithMessage,
) {
  const isValid = message === null;
  return (withMessage ? { isValid, message } : isValid) as ValidatorResult<WithMessage>;
}

const EMAIL_PATTERN =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;

export const isValidEmail = <WithMessage extends boolean = false>(
  value: string,
  withMessage?: WithMessage,
) => createValidatorResult(getEmailError(value), withMessage);

function getEmailError(value: string) {
  if (EMAIL_PATTERN.test(value.toLowerCase())) return null;
  if (!value) return i18n.t(messages.noEmail);
  return i18n.t(value.split("@").length === 2 ? messages.wrongDomain : messages.notOneAt);
}

export const isValidPassword = <WithMessage extends boolean = false>(
  value: string,
  withMessage?: WithMessage,
) => createValidatorResult(getPasswordError(value), withMessage);

function getPasswordError(value: string) {
  if (value.length >= MIN_PASSWORD_LENGTH) return null;
  return i18n.t(value ? messages.shortPassword : messages.noPassword);
}

export const isValidNewPassword = <WithMessage extends boolean = false>(
  currentPassword: string,
  newPassword: string,
  withMessage?: WithMessage,
) =>
  createValidatorResult(
    newPassword === currentPassword
      ? "New password must be different than the old one"
      : getPasswordError(newPassword),
    withMessage,
  );

export const isValidFullName = <WithMessage extends boolean = false>(
  value: string,
  withMessage?: WithMessage,
) => createValidatorResult(getFullNameError(value), withMessage);

function getFullNameError(value: string) {
  const { firstName, lastName } = splitFullName(value);
  if (firstName && lastName) return null;
  return i18n.t(value ? messages.halfName : messages.noName);
}

export const isValidNickname = <WithMessage extends boolean = false>(
  value: string,
  withMessage?: WithMessage,
) => createValidatorResult(getNicknameError(value), withMessage);

function getNicknameError(value: string) {
  if (value.includes(" ")) return "Nickname can't contain spaces";
  return value ? null : "Nickname can't be empty";
}

/** Returns true for an empty value as well, because phone numbers are optional. */
export const isValidPhoneNumber = (value?: string | null) =>
  !value || /^\+[1-9]\d{10,14}$/.test(value);

const printableKeyCodeRanges = [
  [13, 13], // enter
  [32, 32], // space
  [48, 57], // digits
  [65, 90], // letters
  [96, 111], // the number pad
  [186, 192], // punctuation
  [219, 222],
] as const;

export const isValidPrintableKey = (keyCode: number) =>
  printableKeyCodeRanges.some(([first, last]) => keyCode >= first && keyCode <= last);
