import { act, render, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { Text } from "@/components/common/Text";
import { Modal } from "./Modal";
import { OverlayHost } from "./OverlayHost";

test("only the top modal reacts to the Back button and is visible to screen readers", () => {
  const asked: string[] = [];
  const draw = (...open: string[]) => (
    <OverlayHost>
      <Text>app</Text>
      <Modal isVisible={open.includes("upper")} onBackButtonPress={() => asked.push("upper")}>
        <Text>upper</Text>
      </Modal>
      <Modal isVisible={open.includes("lower")} onBackButtonPress={() => asked.push("lower")}>
        <Text>lower</Text>
      </Modal>
    </OverlayHost>
  );
  const reachable = () => screen.getAllByText(/./).map(({ props }) => String(props["children"]));
  const pressBack = () => act(() => DeviceEventEmitter.emit("hardwareBackPress"));

  render(draw("lower"));
  screen.rerender(draw("lower", "upper"));
  expect(reachable()).toEqual(["upper"]);
  pressBack();
  screen.rerender(draw("lower"));
  expect(reachable()).toEqual(["lower"]);
  pressBack();
  expect(asked).toEqual(["upper", "lower"]);
  screen.rerender(draw());
  expect(reachable()).toEqual(["app"]);
});
