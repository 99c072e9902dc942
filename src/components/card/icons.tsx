import { createIcon, createSvgIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Circle, Path, Rect } from "@/platform/svg";

const { wisteriaColor } = colors;

export const TagIcon = createIcon(
  {
    width: 17,
    height: 17,
    shapes: (
      <Path
        fillRule="evenodd"
        d="M2 0h6.2a2 2 0 0 1 1.4.6l6.8 6.8a2 2 0 0 1 0 2.8l-6.2 6.2a2 2 0 0 1-2.8 0L.6 9.6A2 2 0 0 1 0 8.2V2a2 2 0 0 1 2-2zm.4 2.4v5.6l6.4 6.4 5.6-5.6L8 2.4zM5 3.4A1.6 1.6 0 1 1 5 6.6A1.6 1.6 0 0 1 5 3.4z"
      />
    ),
  },
  { color: wisteriaColor },
);

export const CalendarIcon = createIcon(
  {
    width: 17,
    height: 18,
    strokeWidth: 2.4,
    strokeLinecap: "round",
    shapes: (
      <>
        <Rect x={2} y={3} width={13} height={13} rx={2} />
        <Path d="M6 2v2M11 2v2M2 7h13" />
      </>
    ),
  },
  { color: wisteriaColor },
);

export const ChecklistIcon = createIcon(
  {
    width: 19,
    height: 18,
    strokeWidth: 2.4,
    strokeLinecap: "round",
    shapes: [0, 7, 14].map((top) => (
      <Path key={top} d={`M1.2 ${top + 1.6}l1.4 1.2 2.4-2.6M10.2 ${top + 1.2}h7.6`} />
    )),
  },
  { color: wisteriaColor },
);

export const DescriptionIcon = createIcon(
  {
    width: 18,
    height: 15,
    shapes: [13, 18, 10, 14].map((width, place) => (
      <Rect key={place} y={4 * place} width={width} height={2.5} rx={1.25} />
    )),
  },
  { color: wisteriaColor },
);

/** Icon of a user with a plus sign. */
export const AssignUserIcon = createIcon(
  {
    width: 23,
    height: 18,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: (
      <>
        <Circle cx={8} cy={5} r={3} />
        <Path d="M2 16v-.5A3.5 3.5 0 0 1 5.5 12h5a3.5 3.5 0 0 1 3.5 3.5v.5M15.5 8h6M18.5 5v6" />
      </>
    ),
  },
  { color: wisteriaColor },
);

export const ArrowLeftIcon = createSvgIcon({
  width: 18,
  height: 18,
  strokeWidth: 2.5,
  strokeLinecap: "round",
  shapes: <Path d="M16 9H2M8 3 2 9l6 6" />,
});

export const CrossIcon = createSvgIcon({
  width: 15,
  height: 16,
  strokeWidth: 3,
  strokeLinecap: "round",
  shapes: <Path d="M2.5 3l10 10M12.5 3l-10 10" />,
});
