import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Circle, Path } from "@/platform/svg";

const { brightBlueColor } = colors;

/** Marks the selected choice. */
export const SelectionTickIcon = createIcon(
  {
    width: 22,
    height: 17,
    strokeWidth: 2.8,
    shapes: <Path d="M1 9.504L6.639 15.221L20.964 1" />,
  },
  { color: brightBlueColor },
);

export const InfoIcon = createIcon(
  {
    width: 22,
    height: 22,
    shapes: (
      <>
        <Path
          fillRule="evenodd"
          d="M11 0a11 11 0 0 1 0 22a11 11 0 0 1 0-22zM11 1a10 10 0 0 0 0 20a10 10 0 0 0 0-20z"
        />
        <Circle cx={10.75} cy={6.25} r={1.25} />
        <Path d="M9 9h3v8h1v.5H9V17h1V9.5H9z" />
      </>
    ),
  },
  { color: brightBlueColor },
);
