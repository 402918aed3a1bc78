/*
 * Draws the controls of the theme: buttons, round buttons, tabs, check marks, progress bars and
 * the input field. Small functions fix what a family has in common, and the exported table gives
 * each member its colours and size. All of them rest on the plate functions, while glyphs and
 * glosses are passed in as details laid over a plate. The keys of the table become frame names in
 * the theme sheets.
 */
import { vertical } from "@sandbox/content/art/gradients";
import type { Picture } from "@sandbox/content/art/picture";
import { circle, type Markup, path, rect } from "@sandbox/content/art/svg";
import type { BarTone } from "@/widgets/theme/themeArt";
import { colors, gradients, radii } from "@/widgets/theme/tokens";
import { barPlate, type Fill, fixedPlate, type Plate, stretchPlate } from "./plate";

const INK = [0x294c5b, 0x162c36];
const BAR_FILLS: Record<BarTone, Fill> = {
  gold: [0xfbe2a0, colors.gold],
  jade: gradients.jade,
  red: gradients.red,
  blue: [0x6fd0ff, 0x1f6fb8],
};
/**
 * Base of the sunken parts; what is written after the spread replaces its values.
 */
const WELL = { fill: colors.well, edge: colors.line };
/**
 * The brighter edge comes after the spread and so replaces the one from WELL. The radio marks
 * reuse this box with radius 14, half of 28, which makes it a circle.
 */
const MARK_BOX: Plate = { ...WELL, width: 28, height: 28, radius: radii.small, edge: 0xb08430 };

/**
 * Buttons share size and corner radius, so they can replace one another; fill, edge and sheen tell
 * them apart.
 */
function buttonFace(fill: Fill, edge: number, sheen: number): Picture {
  return barPlate({ width: 48, height: 52, radius: radii.medium, fill, edge, sheen });
}

/**
 * Details use the plate's own coordinates, counted from its corner: the cross on the disc of 60
 * runs from 20 to 40, around the centre at 30.
 */
function disc(size: number, fill: Fill, ...details: Markup[]): Picture {
  const plate = { width: size, height: size, radius: size / 2, fill, edge: gradients.gold, edgeWidth: 2, sheen: 0.12 };
  return fixedPlate(plate, ...details);
}

/**
 * Lines with round ends and no fill. The help sign needs those round ends: its stroke of length
 * 0.1 shows as a dot about 3 wide.
 */
function glyph(outline: string, strokeWidth: number, stroke: number = colors.goldLight): Markup {
  return path(outline, { fill: "none", stroke, strokeWidth, strokeLinecap: "round", strokeLinejoin: "round" });
}

/**
 * Each track is 4 higher than its fill, 22 to 18 and 12 to 8, so a centred fill leaves 2 of the
 * well showing above and below.
 */
function track(height: number): Picture {
  return barPlate({ ...WELL, width: 44, height, radius: height / 2, edgeWidth: 1, edgeOpacity: 0.7 });
}

/**
 * The gloss scales with the bar. At height 18 the radius is 9, so it starts at 4.5, is 31 wide and
 * ends at 35.5, which leaves 4.5 free at both ends of the 40.
 */
function barFill(tone: BarTone, height: number): Picture {
  const radius = height / 2;
  const gloss = rect(radius / 2, height / 9, 40 - radius, height / 4, { rx: 2, fill: colors.white, opacity: 0.22 });
  return barPlate({ width: 40, height, radius, fill: BAR_FILLS[tone] }, gloss);
}

/**
 * Centred in the mark box of 28; if that box changes size, this has to move with it.
 */
const radioDot = circle(14, 14, 7.5, { fill: vertical(...gradients.gold) });
/**
 * Both states of the tab share this shape, so selecting one does not shift it.
 */
const subtab = { width: 56, height: 38, radius: 19 };

export const controls = {
  button_gold: buttonFace([colors.goldLight, 0xeec56f, colors.gold], colors.goldDark, 0.45),
  button_jade: buttonFace([0x4fb899, colors.jade], colors.jadeDark, 0.22),
  button_red: buttonFace([0xea6a55, colors.red], colors.redDark, 0.22),
  button_ink: buttonFace([0x274957, 0x1b3541], 0x7d6229, 0.06),
  button_grey: buttonFace(gradients.grey, 0x2c363b, 0.14),
  round: disc(64, INK),
  round_close: disc(60, gradients.red, glyph("M20 20l20 20M40 20L20 40", 4.5, colors.white)),
  round_back: disc(60, INK, glyph("M26 18l-9 8 9 8M18 26h17a8.5 8.5 0 0 1 0 17H25", 4)),
  round_help: disc(36, INK, glyph("M13.5 14a4.5 4.5 0 1 1 7 3.7c-1.6 1-2.5 1.7-2.5 3.3M18 26v.1", 3)),
  round_plus: disc(36, gradients.jade, glyph("M11 18h14M18 11v14", 3.5, colors.white)),
  round_minus: disc(36, gradients.jade, glyph("M11 18h14", 3.5, colors.white)),
  subtab: barPlate({ ...subtab, fill: colors.well, opacity: 0.45, edge: colors.line, edgeWidth: 1 }),
  subtab_selected: barPlate({ ...subtab, fill: [0x3d9c83, 0x1b6657], edge: 0xf0c36a, sheen: 0.15 }),
  check: fixedPlate(MARK_BOX),
  radio: fixedPlate({ ...MARK_BOX, radius: 14 }),
  radio_selected: fixedPlate({ ...MARK_BOX, radius: 14, edge: gradients.gold }, radioDot),
  track: track(22),
  fill_gold: barFill("gold", 18),
  fill_jade: barFill("jade", 18),
  fill_red: barFill("red", 18),
  fill_blue: barFill("blue", 18),
  thin_track: track(12),
  thin_fill_gold: barFill("gold", 8),
  thin_fill_jade: barFill("jade", 8),
  thin_fill_red: barFill("red", 8),
  thin_fill_blue: barFill("blue", 8),
  knob: fixedPlate(
    { width: 30, height: 30, radius: 15, fill: gradients.gold, edge: colors.goldDark, sheen: 0.5 },
    glyph("M12.5 11v8M17.5 11v8", 1.5, colors.goldDark),
  ),
  input: stretchPlate({ ...WELL, width: 40, height: 44, radius: 8, opacity: 0.85 }),
};
