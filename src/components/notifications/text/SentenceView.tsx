import { Fragment, type ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { metrics } from "@/components/common/tokens/metrics";
import { withFewMarks } from "@/i18n/marks";

/** Words, and views that are texts themselves. */
type Piece = string | ReactElement;
export type Sentence = readonly (Piece | readonly Piece[])[];

interface SentenceViewProps {
  readonly sentence: Sentence;
  /** Who did it: most sentences begin with this name. */
  readonly userName?: string;
}

/** The pieces of a sentence one after the other, with a blank between them. */
export const SentenceView = ({ sentence, userName = "" }: SentenceViewProps) => (
  <Text style={styles.sentence}>
    {beginsFromRight.test(userName) && leftToRightMark}
    {sentence.flat().map((piece, place) => (
      <Fragment key={place}>
        {place > 0 && piece !== ":" && piece !== "," && " "}
        {typeof piece === "string" ? withFewMarks(piece) : piece}
      </Fragment>
    ))}
  </Text>
);

/** In Hebrew, Arabic or a script like these. */
const beginsFromRight = /^\P{L}*[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/u;

/** Without it, such a name would turn around the order of all that follows. */
const leftToRightMark = "\u200e";

const styles = StyleSheet.create({ sentence: { fontSize: metrics.mediumFontSize } });
