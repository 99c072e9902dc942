import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Path } from "@/platform/svg";

export const BellIcon = createIcon(
  {
    width: 18,
    height: 19,
    shapes: (
      <Path d="M9 0a1.4 1.4 0 0 1 1.4 1.4v.5A5.8 5.8 0 0 1 14.8 7.5v4.2l1.9 2.4a.9.9 0 0 1-.7 1.4H2a.9.9 0 0 1-.7-1.4l1.9-2.4V7.5a5.8 5.8 0 0 1 4.4-5.6v-.5A1.4 1.4 0 0 1 9 0zM6.6 16.7h4.8a2.4 2.3 0 0 1-4.8 0z" />
    ),
  },
  { color: colors.wisteriaColor, size: { width: 17, height: 18 } },
);
