import type { ReactNode } from "react";
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { Svg, type SvgProps } from "@/platform/svg";

/** A picture in one colour: its shapes are filled, or with `strokeWidth` drawn as lines. */
export interface Drawing {
  readonly width: number;
  readonly height: number;
  readonly strokeWidth?: number;
  readonly strokeLinecap?: "butt" | "round";
  readonly shapes: ReactNode;
}

interface IconDefaults {
  readonly color: string;
  /** That of the drawing, if not given. */
  readonly size?: { readonly width: number; readonly height: number };
  /** Whether a style is laid over the size. Otherwise it takes its place, and has to name one. */
  readonly keepsSize?: boolean;
}

export interface IconProps {
  readonly color?: string | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

/** An icon with a colour and a size of its own. */
export function createIcon(drawing: Drawing, defaults: IconDefaults) {
  const { size = { width: drawing.width, height: drawing.height }, keepsSize = false } = defaults;
  return ({ color = defaults.color, style = size }: IconProps) =>
    // The drawing finds no width or height in a list within a list.
    draw(drawing, color, { style: StyleSheet.flatten(keepsSize ? [size, style] : style) });
}

interface SvgIconProps {
  readonly svgProps: SvgProps;
  readonly currentColor: string;
}

/** An icon whose colour and size are always given. */
export const createSvgIcon =
  (drawing: Drawing) =>
  ({ svgProps, currentColor }: SvgIconProps) =>
    draw(drawing, currentColor, svgProps);

function draw(
  { width, height, strokeWidth, strokeLinecap = "butt", shapes }: Drawing,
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
