/*
 * Draws the theme's small pictures: slots, stars, arrows, stamps and glows. `mark` paints a single
 * outline, the slots and stamps go through the plate helpers, and the rest compose shapes inside
 * `picture`. The `marks` table is filled once, as the module loads, so the constants it reads must
 * be declared above it. `qualityFrame` stays a function because its look depends on the colour a
 * caller passes.
 */
import { mix } from "@sandbox/content/art/color";
import { halo, vertical } from "@sandbox/content/art/gradients";
import { luckyCloud } from "@sandbox/content/art/ornaments";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { type Attributes, circle, ellipse, path, rect } from "@sandbox/content/art/svg";
import { colors, frameMetrics, gradients } from "@/widgets/theme/tokens";
import { type Fill, fixedPlate, type Plate, paintOf, plateMarkup, stretchPlate } from "./plate";

const SLOT_SIZE = frameMetrics.slotSize;
/**
 * The slot marks and `qualityFrame` spread this and override fill or edge, so a new size or radius
 * here changes them together.
 */
const SLOT: Plate = { width: SLOT_SIZE, height: SLOT_SIZE, radius: 9, fill: colors.well };
const GAIN = [0xa6ff8a, 0x23b516];
const STAR = "M16 3l4.1 8.3 9.2 1.3-6.7 6.5 1.6 9.1-8.2-4.3-8.2 4.3 1.6-9.1-6.7-6.5 9.2-1.3z";

/** A filled outline with a dark rim, so that it reads on any ground. */
function mark(width: number, height: number, outline: string, fill: Fill, stroke: number = colors.outline): Picture {
  // With the stroke painted first, the fill hides its inner half, and 1.25 of the 2.5 units show
  // outside the shape. An outline needs that much room to the picture's border.
  const rim = { stroke, strokeWidth: 2.5, strokeLinejoin: "round", paintOrder: "stroke" };
  // Even-odd filling turns inner subpaths into holes, such as the lock's shackle and the clock's
  // ring. Gradient stops run from 3 to height - 3, so 3 to 29 for a star.
  return picture(width, height, () =>
    path(outline, { fill: paintOf(fill, 3, height - 3), fillRule: "evenodd", ...rim }),
  );
}

function stampFrame(color: number): Picture {
  const frame = { width: 96, height: 44, radius: 7, fill: colors.well, opacity: 0.55, edge: color, edgeWidth: 2.5 };
  // The inner line keeps 5 units from the border: 96 - 10 = 86 and 44 - 10 = 34. Change it along
  // with the frame's size.
  return fixedPlate(frame, rect(5, 5, 86, 34, { rx: 3, fill: "none", stroke: color, opacity: 0.6 }));
}

/** A ring of jade light on the ground, for a figure to stand in. */
function pedestal(): Picture {
  // Flattening to 0.23 of the radius makes the circle look as if it lay on the ground: a radius of
  // 100 gives a half-height of 23.
  const ring = (radius: number, attributes: Attributes) =>
    ellipse(160, 44, radius, radius * 0.23, { fill: "none", ...attributes });
  return picture(320, 88, () => [
    ellipse(160, 44, 160, 44, { fill: halo(colors.jadeLight, 0.55) }),
    ring(146, { stroke: colors.jadeLight, strokeWidth: 1.5 }),
    ring(128, { stroke: colors.textGold, strokeWidth: 2, strokeDasharray: "18 6 3 6", opacity: 0.6 }),
    ring(100, { stroke: colors.jadeLight, opacity: 0.45 }),
  ]);
}

/** A bank of lucky clouds, on which a prize rests. */
function cloudBank(): Picture {
  const cloud = (x: number, y: number, width: number) =>
    luckyCloud(x, y, width, vertical(0xfffaec, 0xffe6b4), 0xb8863c);
  // Later clouds cover earlier ones, so the widest comes last and hides the inner ends of the
  // other two.
  return picture(300, 84, () => [cloud(82, 38, -150), cloud(218, 40, 150), cloud(150, 52, 176)]);
}

/** The frame behind goods: a well lit from within in the quality's colour. */
export function qualityFrame(color: number): Picture {
  // Only the exact white of the tokens counts as plain; it takes the muted tone and a weaker halo,
  // 0.4 instead of 0.6.
  const plain = color === colors.white;
  const tone = plain ? colors.textMuted : mix(color, colors.textMuted, 0.22);
  const middle = SLOT_SIZE / 2;
  // The order matters: an opaque dark well, the halo over it, then a faint tint that carries the
  // rim and the sheen, so the light never covers the edge.
  return picture(SLOT_SIZE, SLOT_SIZE, () => [
    plateMarkup({ ...SLOT, fill: 0x0d1a21 }),
    circle(middle, middle, middle, { fill: halo(tone, plain ? 0.4 : 0.6) }),
    plateMarkup({ ...SLOT, fill: tone, opacity: 0.1, edge: tone, edgeWidth: 2.2, edgeOpacity: 0.85, sheen: 0.1 }),
  ]);
}

export const marks = {
  slot: fixedPlate({ ...SLOT, opacity: 0.6, edge: colors.line, edgeOpacity: 0.6 }),
  slot_selected: stretchPlate({ ...SLOT, fill: colors.goldLight, opacity: 0.1, edge: colors.textGold, edgeWidth: 3 }),
  star: mark(32, 32, STAR, gradients.gold, 0x4a2f08),
  star_jade: mark(32, 32, STAR, [0xb4ffd8, 0x1fb878]),
  star_blue: mark(32, 32, STAR, [0xb8e6ff, 0x2f8cf0]),
  star_violet: mark(32, 32, STAR, [0xe8c4ff, 0xa040f0]),
  star_red: mark(32, 32, STAR, [0xffb8a0, 0xe8302c]),
  star_white: mark(32, 32, STAR, [0xffffff, 0xffc4ec]),
  star_empty: mark(32, 32, STAR, 0x3b535e, 0x14252d),
  moon: mark(32, 32, "M20 3a13.2 13.2 0 1 0 9 19a12.6 12.6 0 0 1-9-19z", gradients.gold, 0x4a2f08),
  chevron: mark(28, 44, "M4 3l21 19L4 41l8-19z", gradients.gold),
  arrow_right: mark(30, 20, "M2 8.5l14-1.5V2.5L28 10l-12 7.5V13L2 11.5z", gradients.gold),
  arrow_up: mark(20, 24, "M10 2l8 10h-4.5v10h-7V12H2z", GAIN),
  lock: mark(
    28,
    32,
    "M7 13v-3a7 7 0 0 1 14 0v3h1a3 3 0 0 1 3 3v11a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V16a3 3 0 0 1 3-3zM10.5 13h7v-3a3.5 3.5 0 0 0-7 0zM14 17.5a2.6 2.6 0 0 0-1.3 4.9V26h2.6v-3.6A2.6 2.6 0 0 0 14 17.5z",
    gradients.gold,
  ),
  tick: mark(28, 24, "M2 13l4-3.5 5 5.5L23 2l3 3-15 17z", GAIN),
  clock: mark(
    24,
    24,
    "M12 1.5a10.5 10.5 0 1 0 .01 0zM12 4.5a7.5 7.5 0 1 1-.01 0zM10.8 6.5h2.4v5l3.6 2.2-1.2 2-4.8-2.9z",
    gradients.gold,
  ),
  red_dot: fixedPlate({ width: 18, height: 18, radius: 9, fill: [0xff6a5c, colors.redDot], edge: colors.white }),
  stamp_jade: stampFrame(colors.jadeLight),
  stamp_red: stampFrame(colors.redLight),
  stamp_grey: stampFrame(colors.textMuted),
  glow: picture(128, 128, () => circle(64, 64, 64, { fill: halo(0xffe3a0, 0.5) })),
  cloud: cloudBank(),
  pedestal: pedestal(),
};
