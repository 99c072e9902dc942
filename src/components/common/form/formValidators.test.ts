import { splitFullName } from "@/models/accounts/users/userNames";
import {
  isValidEmail,
  isValidFullName,
  isValidNewPassword,
  isValidNickname,
  isValidPassword,
  isValidPhoneNumber,
} from "./formValidators";

const atSignMessage = "An email address must contain a single @";
const domainMessage = "The portion after the @ is invalid";
const fullNameMessage = "Field must contain your name and surname e.g. Jane Smith";
const samePasswordMessage = "New password must be different than the old one";

test.each([
  [isValidEmail, "ANNA@Vendaro.TEST", null],
  [isValidEmail, "anna@[127.0.0.1]", null],
  [isValidEmail, "", "Looks like you forget about email"],
  [isValidEmail, "anna", atSignMessage],
  [isValidEmail, "anna@home@vendaro.test", atSignMessage],
  [isValidEmail, "anna@vendaro", domainMessage],
  [isValidEmail, "anna @vendaro.test", domainMessage],
  [isValidEmail, "anna@vendaro.test ", domainMessage],
  [isValidPassword, "    ", null],
  [isValidPassword, "abc", "Password must be at least 4 characters"],
  [isValidPassword, "", "Don't forget about password"],
  [isValidFullName, "  Anna   Nowak ", null],
  [isValidFullName, "Anna\tNowak", fullNameMessage],
  [isValidFullName, "   ", fullNameMessage],
  [isValidFullName, "", "Looks like you forget about name"],
  [isValidNickname, "anna\t", null],
  [isValidNickname, " ", "Nickname can't contain spaces"],
  [isValidNickname, "", "Nickname can't be empty"],
] as const)(
  "the validator %p returns this message for the text %j: %s",
  (validate, value, message) => {
    expect(validate(value, true)).toEqual({ isValid: message === null, message });
    expect(validate(value)).toBe(message === null);
  },
);

test.each([
  ["secret", "secret", samePasswordMessage],
  ["", "", samePasswordMessage],
  ["secret", "", "Don't forget about password"],
  ["secret", "Secret", null],
])(
  "validating a password change from %j to %j returns the message: %s",
  (currentPassword, newPassword, message) => {
    expect(isValidNewPassword(currentPassword, newPassword, true).message).toBe(message);
  },
);

test.each([
  ["Anna Nowak", { firstName: "Anna", lastName: "Nowak" }],
  [" Anna  Maria   van Dyck ", { firstName: "Anna", lastName: "Maria van Dyck" }],
  ["山田\u3000太郎", { firstName: "山田", lastName: "太郎" }],
  ["Anna", { firstName: "Anna", lastName: "" }],
])("splits the full name %j into a first and a last name", (fullName, names) => {
  expect(splitFullName(fullName)).toEqual(names);
});

test.each([
  ["+481234567890", true],
  ["+012345678901", false],
  ["", true],
])("checks whether %j is a valid phone number (result: %s)", (value, isValid) => {
  expect(isValidPhoneNumber(value)).toBe(isValid);
});
