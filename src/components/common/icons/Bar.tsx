import { Rect } from "@/platform/svg";

interface BarProps {
  readonly x: number;
  readonly y: number;
  readonly thickness: number;
  readonly length: number;
  readonly angle?: number;
}

/** Bar with rounded ends and its centre at `x` and `y`. `angle` turns it clockwise. */
export function Bar({ x, y, thickness, length, angle = 0 }: BarProps) {
  return (
    <Rect
      x={x - thickness / 2}
      y={y - length / 2}
      width={thickness}
      height={length}
      rx={thickness / 2}
      transform={`rotate(${angle} ${x} ${y})`}
    />
  );
}
