import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Circle, Path } from "@/platform/svg";

const lineIconOptions = { width: 18, height: 18, strokeWidth: 2, strokeLinecap: "round" } as const;
const defaultIconProps = { color: colors.wisteriaColor };

/** An arrow that points up and then turns to the right. */
export const ConvertToCardIcon = createIcon(
  { ...lineIconOptions, shapes: <Path d="M3 16v-5a4 4 0 0 1 4-4h8.5M11 2.5 15.5 7 11 11.5" /> },
  defaultIconProps,
);

export const SmileyIcon = createIcon(
  {
    ...lineIconOptions,
    shapes: (
      <>
        <Circle cx={9} cy={9} r={7.5} />
        <Path d="M6.5 7v.01M11.5 7v.01M5.7 11a4 4 0 0 0 6.6 0" />
      </>
    ),
  },
  defaultIconProps,
);

export const DownloadIcon = createIcon(
  { ...lineIconOptions, shapes: <Path d="M9 2v10M4.5 7.5 9 12l4.5-4.5M3 16h12" /> },
  defaultIconProps,
);
