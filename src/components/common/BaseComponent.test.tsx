import { fireEvent, render, screen } from "@testing-library/react-native";
import { BaseComponent } from "./BaseComponent";
import { TextButton } from "./TextButton";

class Counter extends BaseComponent<object, { count: number }> {
  override state = { count: 0 };

  add() {
    this.setState(({ count }) => ({ count: count + this.step() }));
  }

  step() {
    return 1;
  }

  override render() {
    // oxlint-disable-next-line typescript/unbound-method
    return <TextButton text={`${this.state.count}`} onPress={this.add} />;
  }
}

class TensCounter extends Counter {
  override step() {
    return 10 * super.step();
  }
}

test("keeps the right `this` in a method that is passed as a callback", () => {
  render(<TensCounter />);
  fireEvent.press(screen.getByText("0"));
  expect(screen.getByText("10")).toBeTruthy();
});
