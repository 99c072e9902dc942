import { useIsFocused } from "@/platform/navigators";
import { StatusBar } from "@/platform/statusBar";
import { appSelectors } from "@/store/app/selectors";
import { useSelector } from "@/store/views";

/** Keeps the phone's clock legible: headers are dark, and all else beneath it is white. */
export function ScreenStatusBar({ hasHeader }: { readonly hasHeader: boolean }) {
  const isFocused = useIsFocused();
  const isBeneathSplash = !useSelector(appSelectors.hasLoaded);
  return isFocused && <StatusBar style={hasHeader && !isBeneathSplash ? "light" : "dark"} />;
}
