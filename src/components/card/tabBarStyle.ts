import { raisedBar } from "@/components/common/header/raisedBar";
import { isIPhone } from "@/platform/platformInfo";

/** Around the tabs of a card and of its description's editor. On an iPhone they lie flat. */
export const tabBarStyle = isIPhone ? undefined : raisedBar;
