import { Fragment, type ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { metrics } from "@/components/common/tokens/metrics";
import { withFewMarks } from "@/i18n/marks";

/** Words, and views that are texts themselves. */
type Piece = string | ReactElement;
export type Sentence = readonly (Piece | readonly Piece[])[];

/** The pieces of a sentence one after the other, with a blank between them. */
export const SentenceView = ({ sentence }: { readonly sentence: Sentence }) => (
  <Text style={styles.sentence}>
    {sentence.flat().map((piece, place) => (
      <Fragment key={place}>
        {place > 0 && piece !== ":" && piece !== "," && " "}
        {typeof piece === "string" ? withFewMarks(piece) : piece}
      </Fragment>
    ))}
  </Text>
);

const styles = StyleSheet.create({ sentence: { fontSize: metrics.mediumFontSize } });
