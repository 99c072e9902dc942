import type { ErrorBody } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import type { Values } from "@/i18n/translate";

interface Refusal extends ErrorBody {
  /** What fills the placeholders of the message. */
  readonly params?: Values | null;
}

/** What a person can be told of a refusal, by its code. */
const templates: Readonly<Record<number, string>> = {
  409: "This email address is already registered",
};

/** Puts the service's refusal into words, if there are any for it. */
export function prepareErrorMessageForUser({ code, params }: Refusal): string | undefined {
  const template = templates[code ?? 0];
  return template && i18n.t(template, params ?? {});
}
