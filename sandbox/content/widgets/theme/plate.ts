import { gradient } from "@sandbox/content/art/gradients";
import { nineSlice, type Picture, picture } from "@sandbox/content/art/picture";
import { type Attributes, type Markup, type Paint, rect } from "@sandbox/content/art/svg";
import { colors } from "@/widgets/theme/tokens";

/** One colour, or stops from top to bottom. */
export type Fill = number | readonly number[];

/** A rounded rectangle that fills its picture: what panels, buttons and bars are made of. */
export interface Plate {
  width: number;
  height: number;
  radius: number;
  fill: Fill;
  opacity?: number;
  edge?: Fill;
  edgeWidth?: number;
  edgeOpacity?: number;
  /** The opacity of a white line just inside the edge, which makes the plate look raised. */
  sheen?: number;
}

/** A fill whose stops run from `top` to `bottom` of the picture. */
export function paintOf(fill: Fill, top: number, bottom: number): Paint {
  if (typeof fill === "number") return fill;
  return gradient("linearGradient", { gradientUnits: "userSpaceOnUse", x2: 0, y1: top, y2: bottom }, [...fill]);
}

/** Gradients leave `margin` flat at the top and bottom, so that they stay even when the middle is stretched. */
export function plateMarkup(plate: Plate, margin = 0): Markup {
  const { width, height, radius, fill, opacity, edge, edgeWidth = 1.5, edgeOpacity, sheen } = plate;
  const rim = edge === undefined ? 0 : edgeWidth;
  const paint = (source: Fill) => paintOf(source, margin, height - margin);
  const box = (inset: number, attributes: Attributes) =>
    rect(inset, inset, width - 2 * inset, height - 2 * inset, {
      rx: Math.max(0, radius - inset),
      fill: "none",
      ...attributes,
    });
  return [
    box(rim / 2, { fill: paint(fill), opacity }),
    sheen !== undefined && box(rim + 0.5, { stroke: colors.white, opacity: sheen }),
    edge !== undefined && box(rim / 2, { stroke: paint(edge), strokeWidth: rim, opacity: edgeOpacity }),
  ];
}

/** A plate of a fixed size, with details on top. */
export function fixedPlate(plate: Plate, ...details: Markup[]): Picture {
  return picture(plate.width, plate.height, () => [plateMarkup(plate), details]);
}

/** A plate that stretches to any size; its corners, `corner` pixels square, keep their shape. */
export function stretchPlate(plate: Plate, corner = plate.radius + 2, ...details: Markup[]): Picture {
  return nineSlice(
    picture(plate.width, plate.height, () => [plateMarkup(plate, corner), details]),
    corner,
  );
}

/** A plate that stretches mainly in width, with its gradient over its whole height. */
export function barPlate(plate: Plate, ...details: Markup[]): Picture {
  return nineSlice(fixedPlate(plate, details), Math.min(plate.radius, plate.height / 2 - 1), plate.radius + 1);
}
