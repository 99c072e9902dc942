import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { CredentialsInput } from "./CredentialsInput";
import { isValidPassword } from "./formValidators";
import type { ValidatedInput } from "./withInputValidation";

const tooShortMessage = "Password must be at least 4 characters";
const missingPasswordMessage = "Don't forget about password";
const serviceMessage = "Choose another";

test("shows a validation message on blur, and keeps it while the user corrects the text", () => {
  const input = createRef<ValidatedInput>();
  render(
    <CredentialsInput
      outerRef={input}
      primaryHeaderText="Password:"
      validator={(text) => isValidPassword(text, true)}
    />,
  );
  const field = screen.getByLabelText("Password:");
  const type = (text: string) => () => fireEvent.changeText(field, text);
  const leave = () => fireEvent(field, "blur");
  const ask = () => void input.current?.isValid();
  const tell = (message: string) => () =>
    input.current?.onSetValidation({ isValid: false, message });

  const clear = () => input.current?.onSetValidation(null);

  const steps: [step: () => void, message: string | undefined][] = [
    [type("abc"), undefined],
    [leave, tooShortMessage],
    [type(""), tooShortMessage],
    [ask, tooShortMessage],
    [type("abcd"), tooShortMessage],
    [ask, tooShortMessage],
    [leave, undefined],
    [type(""), undefined],
    [ask, missingPasswordMessage],
    [tell(serviceMessage), serviceMessage],
    [ask, serviceMessage],
    [clear, undefined],
  ];
  for (const [step, message] of steps) {
    act(step);
    expect(screen.queryByRole("alert")?.props["children"]).toBe(message);
  }
});
