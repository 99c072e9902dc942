import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Path } from "@/platform/svg";

/** A sheet of paper with a folded corner. */
export const FileIcon = createIcon(
  {
    width: 17,
    height: 20,
    strokeWidth: 2.5,
    strokeLinecap: "round",
    shapes: <Path d="M10 1.5H3.5a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V7Zv5.5h5.5" />,
  },
  { color: colors.wisteriaColor },
);
