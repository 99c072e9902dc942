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
  type TranslationValues,
} from "./translate";

/** Loads the texts of a language on first use, so that the app starts faster. */
const createLazyResource = (load: () => TranslationTable) => ({
  get translations() {
    return load();
  },
});

export const availableResources: Resources = {
  en: { translations: en },
  pl: createLazyResource(() => require("./locales/pl.json") as TranslationTable),
  hu: createLazyResource(() => require("./locales/hu.json") as TranslationTable),
  fr: createLazyResource(() => require("./locales/fr.json") as TranslationTable),
};

interface Translator {
  /** Never set in the app, which is always in English. Only tests set a language. */
  readonly language: Language | undefined;
  /** Returns the text for a key, which usually is the English text, such as "Save {{name}}". */
  readonly t: (key: string, values?: TranslationValues) => string;
}

export const i18n: Translator = {
  language: undefined,
  t: (key, values = {}) =>
    translate(availableResources, i18n.language ? [i18n.language, "en"] : ["en"], key, values),
};

/** Marks a text for translation, but returns it unchanged. Call `t` where the text is shown. */
export const i18mark = (text: string) => text;

// React context for views that don't import `i18n` directly. Its value never changes.

const TranslatorContext = createContext(i18n);

export const TranslationProvider = ({ children }: { children: ReactNode }) => (
  <TranslatorContext value={i18n}>{children}</TranslatorContext>
);

export function useTranslation() {
  const translator = useContext(TranslatorContext);
  return { t: translator.t, i18n: translator };
}

/**
 * Renders the text of a key, and replaces its numbered tags with the children. "<1>here</1>"
 * becomes the second child with the text "here", and "<1></1>" the second child with its own text.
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
