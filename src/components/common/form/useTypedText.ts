import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { isAppInBackground, onAppState } from "@/platform/appState";
import { unsavedFields } from "@/store/edits/unsavedFields";

interface TypedTextOptions {
  /** ID of the edited object. Text typed for one object is never saved to another. */
  readonly objectId?: string;
  readonly storedText?: string;
  /** Saves the text when the user leaves the field, screen or app. Omit it if a button saves. */
  readonly onSave?: (text: string) => void;
  /**
   * Whether to save the text even if the field still has the focus when the app moves to the
   * background or the session ends. Default: true. Set false if unfinished text would do harm.
   */
  readonly isSavedWhileFocused?: boolean;
}

interface EditedText {
  readonly objectId: string;
  readonly text: string;
  /** Text in the field before the user typed. If the user restores it, nothing is saved. */
  readonly textBefore: string;
  /** Text in the store when the user began to type, or when the typed text was saved. */
  readonly storedText: string;
  readonly isBlurred: boolean;
}

/**
 * Manages the text of a field that the user can edit. The field shows the text from the store until
 * the user types. Once the typed text is saved, the next change in the store replaces it.
 */
export function useTypedText({
  objectId = "",
  storedText = "",
  onSave,
  isSavedWhileFocused = true,
}: TypedTextOptions = {}) {
  const [editedText, setEditedText] = useState<EditedText | null>(null);
  const isReplaced = editedText?.isBlurred && editedText.storedText !== storedText;
  if (editedText && (isReplaced || editedText.objectId !== objectId)) setEditedText(null);

  // Keep the newest text in a ref. The next event, or the unmount, may come before the next render.
  const latest = useRef({ typedText: editedText, onSave });
  useLayoutEffect(() => {
    latest.current = { typedText: editedText, onSave };
  });
  const change = (next: EditedText) => {
    latest.current = { typedText: next, onSave };
    setEditedText(next);
  };

  // Save when the field unmounts or gets another object, because there is no blur event then.
  useLayoutEffect(
    () => () => {
      // In the background, Android may close the screen although the user is still typing.
      if (!isSavedWhileFocused && isAppInBackground()) return;
      const { typedText: typed, onSave: save } = latest.current;
      if (typed && !typed.isBlurred && isTextChanged(typed)) save?.(typed.text);
    },
    [objectId, isSavedWhileFocused],
  );

  const onBlur = () => {
    const typed = latest.current.typedText;
    if (!onSave || !typed || typed.isBlurred) return;
    if (!isSavedWhileFocused && isAppInBackground()) return; // Android is closing the screen
    if (isTextChanged(typed)) {
      change({ ...typed, storedText, isBlurred: true });
      onSave(typed.text);
    } else change({ ...typed, isBlurred: true });
  };
  // When the app moves to the background, the field keeps the focus. Save its text anyway, because
  // the system may end the app before the user returns.
  const saveNow = useEffectEvent(() => {
    if (isSavedWhileFocused) onBlur();
  });
  useEffect(() => onAppState("background", () => saveNow()), []);

  const isUnsaved = !!editedText && !editedText.isBlurred && isTextChanged(editedText);
  useEffect(() => {
    if (!isUnsaved) return;
    const save = () => saveNow();
    unsavedFields.add(save);
    return () => void unsavedFields.delete(save);
  }, [isUnsaved]);

  const text = editedText?.text ?? storedText;
  return {
    text,
    /** Returns the newest text, even if a slow device has not rendered it yet. */
    readText: () => latest.current.typedText?.text ?? storedText,
    isTyped: editedText !== null,
    /** Whether the text in the store has changed since the user began to type. */
    isOutdated: editedText !== null && editedText.storedText !== storedText,
    inputProps: {
      value: text,
      onChangeText: (newText: string) => {
        const typed = latest.current.typedText;
        change(
          typed && !typed.isBlurred
            ? { ...typed, text: newText }
            : { objectId, text: newText, textBefore: text, storedText, isBlurred: false },
        );
      },
      onBlur,
    },
  };
}

const isTextChanged = ({ text, textBefore }: EditedText) => text !== textBefore;
