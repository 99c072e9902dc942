import { createIcon, type IconDrawing } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Path } from "@/platform/svg";

const createLineDrawing = (lines: string): IconDrawing => ({
  width: 18,
  height: 18,
  strokeWidth: 2,
  strokeLinecap: "round",
  shapes: <Path d={lines} />,
});

const defaultIconProps = { color: colors.wisteriaColor };

export const BoldIcon = createIcon(
  createLineDrawing("M5 3h4.5a3 3 0 0 1 0 6H5zM5 9h5.5a3 3 0 0 1 0 6H5z"),
  defaultIconProps,
);
export const ItalicIcon = createIcon(
  createLineDrawing("M8 3h6M4 15h6M11 3 7 15"),
  defaultIconProps,
);
export const UnderlineIcon = createIcon(
  createLineDrawing("M5 2v5.5a4 4 0 0 0 8 0V2M3.5 16h11"),
  defaultIconProps,
);
export const StrikethroughIcon = createIcon(
  createLineDrawing(
    "M13 5a4 2.5 0 0 0-4-2.5c-2.5 0-4 1.2-4 3M5 13a4 2.5 0 0 0 4 2.5c2.5 0 4-1.2 4-3M2.5 9.2l13-.4",
  ),
  defaultIconProps,
);
export const CodeIcon = createIcon(
  createLineDrawing("M5 5 1.5 9 5 13M13 5l3.5 4-3.5 4M10.5 3l-3 12"),
  defaultIconProps,
);
