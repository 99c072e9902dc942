import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { Loader } from "@/components/common/indicators/Loader";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import { isIOS } from "@/platform/platformInfo";
import { appSelectors } from "@/store/app/selectors";
import { useSelector } from "@/store/views";
import { appRegistration } from "./appRegistration";

interface SplashProps {
  readonly isLoading: boolean;
}

/** Covers its parent view with the app's name and a spinner. */
export const SplashView = ({ isLoading }: SplashProps) =>
  isLoading && (
    <View style={styles.cover}>
      <View style={styles.title}>
        <AppImage
          name={isIOS ? imageAssets.IOS_APP_ICON : imageAssets.FAVICON}
          style={styles.icon}
        />
        <Text style={styles.name}>{appRegistration.displayName}</Text>
      </View>
      <Loader color={colors.purpleHeartColor} />
    </View>
  );

/** Wraps a splash view and tells it whether the app is still loading. */
const withAppLoading = (Splash: ComponentType<SplashProps>) =>
  function AppLoading() {
    return <Splash isLoading={!useSelector(appSelectors.hasLoaded)} />;
  };

/** Visible while the app starts, and while it loads another workspace. */
export const SplashOverlay = withAppLoading(SplashView);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  cover: {
    position: "absolute",
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.whiteTwoColor,
  },
  title: { flexDirection: "row", alignItems: "center", marginBottom: 4 * gridCellSize },
  icon: { width: 8 * gridCellSize, height: 8 * gridCellSize },
  name: {
    marginLeft: gridCellSize,
    color: colors.purpleHeartColor,
    fontFamily: metrics.fontFamilyFour,
    fontSize: 6 * gridCellSize,
  },
});
