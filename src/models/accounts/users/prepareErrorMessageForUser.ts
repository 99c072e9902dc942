import type { ErrorBody } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import type { TranslationValues } from "@/i18n/translate";

interface Refusal extends ErrorBody {
  /** Values for the placeholders in the message. */
  readonly params?: TranslationValues | null;
}

/** Messages by error code. For all other codes, there is no message that would help the user. */
const messagesByErrorCode: Readonly<Record<number, string>> = {
  409: "This email address is already registered",
};

/** Returns a message for a refused request, or undefined if the error code has no message. */
export function prepareErrorMessageForUser({ code, params }: Refusal): string | undefined {
  const template = messagesByErrorCode[code ?? 0];
  return template && i18n.t(template, params ?? {});
}
