/*
 * Lists examples of the basic building blocks: texts, buttons, radio buttons, images and icons.
 * They hold no state: handlers are doNothing and selected values are fixed, so pressing one
 * changes nothing here. Images and icons are not written out one by one but taken from the
 * imageAssets object and the icons module, so an addition there appears in the gallery by itself.
 */
import { AlertText } from "@/components/common/AlertText";
import { Button } from "@/components/common/Button";
import { doNothing } from "@/components/common/doNothing";
import * as icons from "@/components/common/icons/icons";
import { AppImage } from "@/components/common/AppImage";
import { RadioButton } from "@/components/common/RadioButton";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { Tile, Tiles } from "@/components/gallery/Tiles";

/**
 * The icons come from a namespace import, so whatever that module exports at runtime is rendered
 * as a component with svgProps and currentColor; exporting a helper or a constant from it would
 * break this example. The suffix is cut at the end of a name only: "ChevronDownIcon" becomes
 * "ChevronDown", while "Icon" elsewhere in a name stays. Image names serve as React keys, so two
 * assets must not share a value. The last icon state sizes the icon through style instead of
 * svgProps, with unequal sides.
 */
export const basicExamples: readonly ComponentExamples[] = [
  {
    file: "Text",
    states: {
      "default font": <Text>Plans for Monday</Text>,
      bold: <Text style={{ fontWeight: metrics.boldFontWeight }}>Plans for Monday</Text>,
      fontFamilyTwo: <Text style={{ fontFamily: metrics.fontFamilyTwo }}>Plans for Monday</Text>,
      fontFamilyThree: (
        <Text style={{ fontFamily: metrics.fontFamilyThree }}>Plans for Monday</Text>
      ),
      fontFamilyFour: <Text style={{ fontFamily: metrics.fontFamilyFour }}>Plans for Monday</Text>,
    },
  },
  {
    file: "AlertText",
    states: {
      "announced by screen readers": (
        <AlertText style={{ color: colors.coralPinkTwoColor }}>Specify space name</AlertText>
      ),
    },
  },
  {
    file: "Button",
    states: {
      enabled: <Button text="Create Space" onPress={doNothing} style={{ alignSelf: "center" }} />,
      disabled: <Button text="Saving..." onPress={doNothing} isDisabled />,
    },
  },
  {
    file: "TextButton",
    states: { "with a text": <TextButton text="CANCEL" onPress={doNothing} /> },
  },
  {
    file: "RadioButton",
    states: {
      "not selected": <RadioButton label="Day" isSelected={false} onPress={doNothing} />,
      selected: <RadioButton label="Week" isSelected onPress={doNothing} />,
      disabled: <RadioButton label="Month" isSelected isDisabled onPress={doNothing} />,
    },
  },
  {
    file: "AppImage",
    background: colors.silverColor,
    states: {
      "all images by name": (
        <Tiles>
          {Object.values(imageAssets).map((name) => (
            <Tile key={name} name={name}>
              <AppImage name={name} style={{ width: 50, height: 50 }} />
            </Tile>
          ))}
        </Tiles>
      ),
    },
  },
  {
    file: "icons/icons",
    background: colors.silverColor,
    states: {
      "in the default colour and size": (
        <Tiles>
          {Object.entries(icons).map(([name, Icon]) => (
            <Tile key={name} name={name.replace(/Icon$/, "")}>
              <Icon svgProps={{ width: 18, height: 18 }} currentColor={colors.blueGreyColor} />
            </Tile>
          ))}
        </Tiles>
      ),
      "with a wider size": (
        <Tiles>
          <Tile name="ChevronDown, 15 by 10">
            <icons.ChevronDownIcon style={{ width: 15, height: 10 }} />
          </Tile>
        </Tiles>
      ),
    },
  },
];
