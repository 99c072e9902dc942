import {
  Children,
  cloneElement,
  createContext,
  isValidElement,
  useContext,
  type ReactNode,
} from "react";
import en from "./locales/en.json";
import {
  translate,
  type Language,
  type Resources,
  type TranslationTable,
  type Values,
} from "./translate";

/** A table loads when it is first looked into: a start has no use for the other languages. */
const tableOf = (load: () => TranslationTable) => ({
  get translations() {
    return load();
  },
});

export const availableResources: Resources = {
  en: { translations: en },
  pl: tableOf(() => require("./locales/pl.json") as TranslationTable),
  hu: tableOf(() => require("./locales/hu.json") as TranslationTable),
  fr: tableOf(() => require("./locales/fr.json") as TranslationTable),
};

interface Translator {
  /** The app never chooses a language, and so speaks English. */
  readonly language: Language | undefined;
  /** The text of a key, which is the English text itself: `t("Message {{target}}", { target })`. */
  readonly t: (key: string, values?: Values) => string;
}

export const i18n: Translator = {
  language: undefined,
  t: (key, values = {}) =>
    translate(availableResources, i18n.language ? [i18n.language, "en"] : ["en"], key, values),
};

/** Marks a text that is looked up only where it is shown. */
export const i18mark = (text: string) => text;

// For views that want the translator handed to them. The language never changes while they are open.

const TranslatorContext = createContext(i18n);

export const TranslationProvider = ({ children }: { children: ReactNode }) => (
  <TranslatorContext value={i18n}>{children}</TranslatorContext>
);

export function useTranslation() {
  const translator = useContext(TranslatorContext);
  return { t: translator.t, i18n: translator };
}

/**
 * The text of a key whose numbered tags stand for the children, counted from 0: "<1>here</1>" is the
 * second child around the word "here", and "<1></1>" that child as it is.
 */
export function Trans({ textKey, children }: { textKey: string; children: ReactNode }) {
  const parts = Children.toArray(children);
  const pieces = useTranslation()
    .t(textKey)
    .split(/(<\d+>.*?<\/\d+>)/s)
    .map((piece) => {
      const [, place, content] = /^<(\d+)>(.*)<\/\d+>$/s.exec(piece) ?? [];
      if (!place) return piece;
      const part = parts[Number(place)];
      if (!content) return part;
      return isValidElement(part) ? cloneElement(part, {}, content) : content;
    });
  return <>{Children.toArray(pieces)}</>;
}
