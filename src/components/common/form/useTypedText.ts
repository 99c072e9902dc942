import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { onAppState } from "@/platform/appState";
import { unsavedFields } from "@/store/edits/unsavedFields";

interface TypedTextOptions {
  /** Whose text it is. What is typed for one object never reaches another. */
  readonly objectId?: string;
  readonly storedText?: string;
  /** Saves what was typed, as the field, the screen or the app is left. Left out where a button saves. */
  readonly onSave?: (text: string) => void;
}

interface OwnText {
  readonly objectId: string;
  readonly text: string;
  /** What the field showed before: whoever types that again has changed nothing. */
  readonly textBefore: string;
  /** The store's text that this one lies over. */
  readonly storedText: string;
  readonly isLeft: boolean;
}

/**
 * A text that a person can change. Untouched, the field follows the store. What is typed is the field's
 * own until that is left, and then stays in sight until the store has a new text.
 */
export function useTypedText({ objectId = "", storedText = "", onSave }: TypedTextOptions = {}) {
  const [ownText, setOwnText] = useState<OwnText | null>(null);
  const isReplaced = ownText?.isLeft && ownText.storedText !== storedText;
  if (ownText && (isReplaced || ownText.objectId !== objectId)) setOwnText(null);

  // Two events, or an event and the end of the field, may come without a drawing between them.
  const latest = useRef({ ownText, onSave });
  useLayoutEffect(() => {
    latest.current = { ownText, onSave };
  });
  const change = (next: OwnText) => {
    latest.current = { ownText: next, onSave };
    setOwnText(next);
  };

  // A field that goes, or gets another object, is not blurred before.
  useLayoutEffect(
    () => () => {
      const { ownText: typed, onSave: save } = latest.current;
      if (typed && !typed.isLeft && isChanged(typed)) save?.(typed.text);
    },
    [objectId],
  );

  const onBlur = () => {
    const typed = latest.current.ownText;
    if (!onSave || !typed || typed.isLeft) return;
    if (isChanged(typed)) {
      change({ ...typed, storedText, isLeft: true });
      onSave(typed.text);
    } else change({ ...typed, isLeft: true });
  };
  // A phone leaves the focus in the field, and may end the app before the person is back.
  const onLeaveApp = useEffectEvent(onBlur);
  useEffect(() => onAppState("background", () => onLeaveApp()), []);

  const isUnsaved = !!ownText && !ownText.isLeft && isChanged(ownText);
  useEffect(() => {
    if (!isUnsaved) return;
    const field = Symbol();
    unsavedFields.add(field);
    return () => void unsavedFields.delete(field);
  }, [isUnsaved]);

  const text = ownText?.text ?? storedText;
  return {
    text,
    /** For a button that saves: a busy phone tells of the last letters and the press before it draws. */
    readText: () => latest.current.ownText?.text ?? storedText,
    isTyped: ownText !== null,
    /** Whether the store has got a newer text since the typing began. */
    isOutdated: ownText !== null && ownText.storedText !== storedText,
    inputProps: {
      value: text,
      onChangeText: (newText: string) => {
        const typed = latest.current.ownText;
        change(
          typed && !typed.isLeft
            ? { ...typed, text: newText }
            : { objectId, text: newText, textBefore: text, storedText, isLeft: false },
        );
      },
      onBlur,
    },
  };
}

const isChanged = ({ text, textBefore }: OwnText) => text !== textBefore;
