import { useIsFocused } from "@/platform/navigators";
import { StatusBar } from "@/platform/statusBar";
import { appSelectors } from "@/store/app/selectors";
import { useSelector } from "@/store/views";

/** Makes the text of the device's status bar light on dark headers, and dark on white screens. */
export function ScreenStatusBar({ hasHeader }: { readonly hasHeader: boolean }) {
  const isFocused = useIsFocused();
  const isBeneathSplash = !useSelector(appSelectors.hasLoaded);
  return isFocused && <StatusBar style={hasHeader && !isBeneathSplash ? "light" : "dark"} />;
}
