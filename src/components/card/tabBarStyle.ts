import { raisedBar } from "@/components/common/header/raisedBar";
import { isIPhone } from "@/platform/platformInfo";

/**
 * Style of the view around the tabs of a card and of its description editor. Only Android has a
 * shadow there.
 */
export const tabBarStyle = isIPhone ? undefined : raisedBar;
