import type { ReactNode } from "react";
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { Svg, type SvgProps } from "@/platform/svg";

/** Image in one colour. The shapes are filled, or drawn as lines if `strokeWidth` is set. */
export interface IconDrawing {
  readonly width: number;
  readonly height: number;
  readonly strokeWidth?: number;
  readonly strokeLinecap?: "butt" | "round";
  readonly shapes: ReactNode;
}

interface IconDefaults {
  readonly color: string;
  /** Defaults to the size of the drawing. */
  readonly size?: { readonly width: number; readonly height: number };
  /** Whether `style` is merged with the default size. Otherwise `style` must contain a size. */
  readonly keepsSize?: boolean;
}

export interface IconProps {
  readonly color?: string | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

/** Creates an icon component with a default colour and a default size. */
export function createIcon(drawing: IconDrawing, defaults: IconDefaults) {
  const { size = { width: drawing.width, height: drawing.height }, keepsSize = false } = defaults;
  return ({ color = defaults.color, style = size }: IconProps) =>
    // Flatten the style, because `Svg` ignores a width or height in nested arrays.
    renderIcon(drawing, color, { style: StyleSheet.flatten(keepsSize ? [size, style] : style) });
}

interface SvgIconProps {
  readonly svgProps: SvgProps;
  readonly currentColor: string;
}

/** Creates an icon component without defaults. Its colour and size must always be passed. */
export const createSvgIcon =
  (drawing: IconDrawing) =>
  ({ svgProps, currentColor }: SvgIconProps) =>
    renderIcon(drawing, currentColor, svgProps);

function renderIcon(
  { width, height, strokeWidth, strokeLinecap = "butt", shapes }: IconDrawing,
  color: string,
  svgProps: SvgProps,
) {
  const paint = strokeWidth
    ? { fill: "none", stroke: color, strokeWidth, strokeLinecap, strokeLinejoin: "round" as const }
    : { fill: color };
  return (
    <Svg viewBox={`0 0 ${width} ${height}`} {...paint} {...svgProps}>
      {shapes}
    </Svg>
  );
}
