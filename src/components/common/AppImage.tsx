import type { ImageStyle, StyleProp } from "react-native";
import { Image } from "./Image";
import type { ImageAsset } from "./tokens/imageAssets";

// A device may convert an SVG file to pixels at the size that the file declares. So all files
// declare three times their size in the app, which keeps the images sharp.

const appIcon: number = require("../../../commonAssets/pictures/app_icon.svg");

/** Files by image name. All names that are missing here show the same mascot. */
const imageFiles: Readonly<Partial<Record<ImageAsset, number>>> = {
  favicon: appIcon,
  AppIcon: appIcon,
  orvelle_logo: appIcon,
  google_play: require("../../../commonAssets/pictures/google_play.svg"),
  character_1: require("../../../commonAssets/pictures/character_1.svg"),
  character_2: require("../../../commonAssets/pictures/character_2.svg"),
  character_8: require("../../../commonAssets/pictures/character_8.svg"),
  character_9: require("../../../commonAssets/pictures/character_9.svg"),
  character_14: require("../../../commonAssets/pictures/character_14.svg"),
  character_20: require("../../../commonAssets/pictures/character_20.svg"),
  character_24: require("../../../commonAssets/pictures/character_24.svg"),
  character_30: require("../../../commonAssets/pictures/character_30.svg"),
  character_31: require("../../../commonAssets/pictures/character_31.svg"),
  character_32: require("../../../commonAssets/pictures/character_32.svg"),
  character_33: require("../../../commonAssets/pictures/character_33.svg"),
};

const defaultMascot: number = require("../../../commonAssets/pictures/character.svg");

interface AppImageProps {
  readonly name: ImageAsset;
  readonly style?: StyleProp<ImageStyle>;
}

/** Shows an image that is part of the app, scaled to fit into the size of `style`. */
export const AppImage = ({ name, style }: AppImageProps) => (
  <Image
    source={imageFiles[name] ?? defaultMascot}
    style={style}
    contentFit="contain"
    accessibilityLabel=""
  />
);
