import { render } from "@testing-library/react-native";
import { Svg } from "@/platform/svg";
import { AccountIcon, PlusIcon, TickIcon } from "./icons";

test.each([
  { name: "its default size", Icon: TickIcon, style: undefined, drawn: { width: 18, height: 13 } },
  {
    name: "only the size of the style",
    Icon: PlusIcon,
    style: { width: 20 },
    drawn: { width: 20 },
  },
  {
    name: "the style merged with its default size",
    Icon: AccountIcon,
    style: [{ width: 20 }, [{ margin: 5 }]],
    drawn: { width: 20, height: 18, margin: 5 },
  },
])("renders an icon with $name", ({ Icon, style, drawn }) => {
  const view = render(<Icon style={style} />);
  expect(view.UNSAFE_getByType(Svg).props.style).toEqual(drawn);
});
