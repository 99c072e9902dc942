import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { CredentialsInput } from "./CredentialsInput";
import { isValidPassword } from "./formValidators";
import type { ValidatedInput } from "./withInputValidation";

const short = "Password must be at least 4 characters";
const missing = "Don't forget about password";
const refused = "Choose another";

test("shows a validation message on blur or on request, and hides it only on blur", () => {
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
    [leave, short],
    [type(""), short],
    [ask, short],
    [type("abcd"), short],
    [ask, short],
    [leave, undefined],
    [type(""), undefined],
    [ask, missing],
    [tell(refused), refused],
    [ask, refused],
    [clear, undefined],
  ];
  for (const [step, message] of steps) {
    act(step);
    expect(screen.queryByRole("alert")?.props["children"]).toBe(message);
  }
});
