import { raisedBarStyle } from "@/components/common/header/raisedBarStyle";
import { isIOS } from "@/platform/platformInfo";

/** Style around the tabs of a card and its description editor. Only Android has a shadow there. */
export const tabBarStyle = isIOS ? undefined : raisedBarStyle;
