import type { ReactNode } from "react";
import { TextButton } from "@/components/common/TextButton";
import { WithState } from "./WithState";

interface OpenedByButtonProps {
  readonly text?: string;
  readonly children: (isVisible: boolean, onClose: () => void) => ReactNode;
}

/** Button that opens the example, for components that cover the app, such as modals. */
export const OpenWithButton = ({ text = "Open", children }: OpenedByButtonProps) => (
  <WithState initial={false}>
    {(isVisible, setIsVisible) => (
      <>
        <TextButton text={text} onPress={() => setIsVisible(true)} />
        {children(isVisible, () => setIsVisible(false))}
      </>
    )}
  </WithState>
);
