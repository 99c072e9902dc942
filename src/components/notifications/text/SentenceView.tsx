import { Fragment, type ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { metrics } from "@/components/common/tokens/metrics";
import { limitCombiningMarks } from "@/i18n/limitCombiningMarks";

/** Part of a sentence: words, or an element that renders text. */
type SentencePart = string | ReactElement;
export type Sentence = readonly (SentencePart | readonly SentencePart[])[];

interface SentenceViewProps {
  readonly sentence: Sentence;
  /** Name of the user who caused the notification. Most sentences begin with this name. */
  readonly userName?: string;
}

/** Renders the parts of a sentence, separated by spaces. */
export const SentenceView = ({ sentence, userName = "" }: SentenceViewProps) => (
  <Text style={styles.sentence}>
    {rightToLeftStart.test(userName) && leftToRightMark}
    {sentence.flat().map((piece, place) => (
      <Fragment key={place}>
        {place > 0 && piece !== ":" && piece !== "," && " "}
        {typeof piece === "string" ? limitCombiningMarks(piece) : piece}
      </Fragment>
    ))}
  </Text>
);

/** Matches a text that begins in Hebrew, Arabic or another right-to-left script. */
const rightToLeftStart = /^\P{L}*[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/u;

/**
 * Invisible character at the start of a sentence that begins with a right-to-left name. Without it,
 * the whole sentence would be shown in right-to-left order.
 */
const leftToRightMark = "\u200e";

const styles = StyleSheet.create({ sentence: { fontSize: metrics.mediumFontSize } });
