import { colors } from "@/components/common/tokens/colors";
import { Circle, Path, Rect } from "@/platform/svg";
import { Bar } from "./Bar";
import { createIcon, createSvgIcon, type IconDrawing } from "./createIcon";

const { blueGreyColor, darkTwoColor, whiteTwoColor, wisteriaColor } = colors;

export const TickIcon = createIcon(
  {
    width: 18,
    height: 13,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: <Path d="M16 2 7.5 11 2 6.5" />,
  },
  { color: whiteTwoColor },
);

/** Always pass a size, such as 15 by 10. The default size is too narrow for the whole drawing. */
export const ChevronDownIcon = createIcon(
  {
    width: 6,
    height: 10,
    shapes: (
      <>
        <Bar x={3.2} y={5} thickness={2} length={7} angle={-45} />
        <Bar x={6.7} y={5} thickness={2} length={7} angle={45} />
      </>
    ),
  },
  { color: blueGreyColor },
);

export const ChevronRightIcon = createIcon(
  {
    width: 6,
    height: 10,
    shapes: (
      <>
        <Bar x={3.318} y={3.778} thickness={2} length={7} angle={-45} />
        <Bar x={3.318} y={7.318} thickness={2} length={7} angle={45} />
      </>
    ),
  },
  { color: blueGreyColor },
);

export const AccountIcon = createIcon(
  {
    width: 16,
    height: 18,
    strokeWidth: 2.5,
    shapes: (
      <>
        <Circle cx={8} cy={5} r={3} />
        <Path d="M2 16v-.5A3.5 3.5 0 0 1 5.5 12h5a3.5 3.5 0 0 1 3.5 3.5v.5" />
      </>
    ),
  },
  { color: wisteriaColor, keepsSize: true },
);

export const SettingsIcon = createIcon(
  {
    width: 18,
    height: 18,
    strokeWidth: 2.2,
    shapes: (
      <>
        <Path d="M7.4 4.1 7.9 2.2h2.2l.5 1.9 1.9 1 1.9-.6 1.1 2-1.4 1.4v2.2l1.4 1.4-1.1 2-1.9-.6-1.9 1-.5 1.9H7.9l-.5-1.9-1.9-1-1.9.6-1.1-2 1.4-1.4V7.9L2.5 6.5l1.1-2 1.9.6z" />
        <Circle cx={9} cy={9} r={2} strokeWidth={2} strokeLinecap="round" />
      </>
    ),
  },
  { color: wisteriaColor, keepsSize: true },
);

export const LogOutIcon = createIcon(
  {
    width: 18,
    height: 18,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: <Path d="M7 16H4a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h3M7 9h9M12.5 5.5 16 9l-3.5 3.5" />,
  },
  { color: wisteriaColor, keepsSize: true },
);

export const SupportIcon = createIcon(
  {
    width: 20,
    height: 17,
    shapes: (
      <Path d="M4 0h12a4 4 0 0 1 4 4v5a4 4 0 0 1-4 4H7l-5.4 3.8A1 1 0 0 1 0 16V4a4 4 0 0 1 4-4z" />
    ),
  },
  { color: wisteriaColor },
);

const plusDrawing: IconDrawing = {
  width: 17,
  height: 16,
  shapes: (
    <>
      <Bar x={8.5} y={8} thickness={3} length={16} />
      <Bar x={8.5} y={8} thickness={3} length={16} angle={90} />
    </>
  ),
};

export const PlusIcon = createIcon(plusDrawing, {
  color: darkTwoColor,
  size: { width: 18, height: 18 },
});

export const PlusSvgIcon = createSvgIcon(plusDrawing);

export const SearchIcon = createIcon(
  {
    width: 16,
    height: 16,
    // The inner circle is drawn counterclockwise, which makes it a hole in the filled shape.
    shapes: (
      <Path d="M6.8 0a6.8 6.8 0 0 1 0 13.6a6.8 6.8 0 0 1 0-13.6zM6.8 2.6a4.2 4.2 0 0 0 0 8.4a4.2 4.2 0 0 0 0-8.4zM12.3 10.1l3.2 3.2a1.5 1.5 0 0 1-2.1 2.1l-3.2-3.2z" />
    ),
  },
  { color: blueGreyColor },
);

export const CloseIcon = createIcon(
  {
    width: 15,
    height: 16,
    shapes: (
      <>
        <Bar x={7.5} y={8} thickness={3} length={17} angle={45} />
        <Bar x={7.5} y={8} thickness={3} length={17} angle={-45} />
      </>
    ),
  },
  { color: wisteriaColor, size: { width: 18, height: 18 } },
);

export const MoreVerticalIcon = createSvgIcon({
  width: 3,
  height: 15,
  shapes: (
    <>
      <Circle cx={1.5} cy={1.5} r={1.5} />
      <Circle cx={1.5} cy={7.5} r={1.5} />
      <Circle cx={1.5} cy={13.5} r={1.5} />
    </>
  ),
});

export const EyeIcon = createSvgIcon({
  width: 14,
  height: 8,
  shapes: (
    <>
      <Path
        fillRule="evenodd"
        d="M0 4c1.7-2.6 4-4 7-4s5.3 1.4 7 4c-1.7 2.6-4 4-7 4S1.7 6.6 0 4zm1.7 0C3 5.8 4.8 6.7 7 6.7S11 5.8 12.3 4C11 2.2 9.2 1.3 7 1.3S3 2.2 1.7 4z"
      />
      <Circle cx={7} cy={4} r={1.7} />
    </>
  ),
});

export const ArrowRightIcon = createSvgIcon({
  width: 18,
  height: 18,
  strokeWidth: 2.5,
  strokeLinecap: "round",
  shapes: <Path d="M2 9h14M10 3l6 6-6 6" />,
});

export const CopyIcon = createIcon(
  {
    width: 18,
    height: 18,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: (
      <>
        <Rect x={6.9} y={6.9} width={9.1} height={9.1} rx={2} />
        <Path d="M2 9.5V4a2 2 0 0 1 2-2h5.5" />
      </>
    ),
  },
  { color: wisteriaColor },
);

export const TrashIcon = createIcon(
  {
    width: 16,
    height: 18,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: (
      <Path d="M1.5 5h13M3.5 5v9.5a2 2 0 0 0 2 2h5a2 2 0 0 0 2-2V5M5.5 5V3.5a2 2 0 0 1 2-2h1a2 2 0 0 1 2 2V5" />
    ),
  },
  { color: wisteriaColor, size: { width: 17, height: 18 } },
);

export const PaperclipIcon = createIcon(
  {
    width: 17,
    height: 18,
    strokeWidth: 2,
    strokeLinecap: "round",
    shapes: (
      <Path d="M15.6 9.3 9.5 15.5A4.7 4.7 0 0 1 2.8 8.8L9.6 2.1A3.2 3.2 0 0 1 14.1 6.5L8.3 12.3A1.6 1.6 0 0 1 6.1 10.1L10.7 5.4" />
    ),
  },
  { color: wisteriaColor },
);

/** A white paper plane on a circle. */
export const SendIcon = createIcon(
  {
    width: 30,
    height: 30,
    strokeWidth: 2.5,
    shapes: (
      <>
        <Circle cx={15} cy={15} r={15} fill={wisteriaColor} stroke="none" />
        <Path d="M22.5 7.5 7.5 13l6 3.5L17 22.5zM22.5 7.5l-9 9" />
      </>
    ),
  },
  { color: whiteTwoColor },
);
