import { colors } from "@/components/common/tokens/colors";
import { platformInfo } from "@/platform/platformInfo";

/** Around the tabs below the header: on Android they cast a shadow on what comes below. */
export const tabBarStyle = platformInfo
  ? undefined
  : {
      zIndex: 1,
      backgroundColor: colors.whiteTwoColor,
      boxShadow: "0 0 5px rgba(0, 0, 0, 0.5)",
    };
