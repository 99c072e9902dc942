import type { ReactNode } from "react";
import { TextButton } from "@/components/common/TextButton";
import { WithState } from "./WithState";

interface OpenedByButtonProps {
  readonly text?: string;
  readonly children: (isVisible: boolean, onClose: () => void) => ReactNode;
}

/** Opens an example that covers the app, such as a modal. */
export const OpenedByButton = ({ text = "Open", children }: OpenedByButtonProps) => (
  <WithState initial={false}>
    {(isVisible, setIsVisible) => (
      <>
        <TextButton text={text} onPress={() => setIsVisible(true)} />
        {children(isVisible, () => setIsVisible(false))}
      </>
    )}
  </WithState>
);
