/*
 * Builds the large backgrounds of the theme: page, bars, pop-up, panels, rows, pills and dividers.
 * Base plates hold size, radius and fill; the table spreads them and overrides what differs, then
 * `stretchPlate` or `barPlate` cuts them for stretching. Details that must keep their shape, such
 * as rules and frets, have to lie inside the borders of that cut. The table is filled as the
 * module loads, so the constants come first.
 */
import { alpha } from "@sandbox/content/art/color";
import { horizontal, vertical } from "@sandbox/content/art/gradients";
import { nineSlice, type Picture, picture, resized } from "@sandbox/content/art/picture";
import { group, type Markup, path, rect } from "@sandbox/content/art/svg";
import { colors, frameMetrics, gradients, radii } from "@/widgets/theme/tokens";
import { barPlate, type Plate, paintOf, stretchPlate } from "./plate";

const TRIM = [0xf0c36a, colors.gold];
const MIST = 0x6fb5b5;
const PANEL: Plate = { width: 56, height: 96, radius: 12, fill: gradients.panel };
const ROW: Plate = { width: 48, height: 64, radius: radii.medium, fill: [0x2b5161, 0x213f4c], sheen: 0.05 };
/**
 * At radius 14 `barPlate` cuts borders of min(14, 28 / 2 - 1) = 13 and 15, which leaves 2 units of
 * the height and 18 of the width to stretch.
 */
const PILL: Plate = { width: 48, height: 28, radius: 14, fill: colors.well };
const POPUP: Plate = { width: 96, height: 160, radius: radii.large, fill: [0x274a58, 0x182f3a] };

/** A bar across the screen, with a rule along its inner side. */
function screenBar(height: number, fill: readonly number[], rule: Markup): Picture {
  // The 4-unit border holds the rule, at most 2 units thick here, so it keeps its thickness while
  // the middle stretches.
  return nineSlice(
    picture(16, height, () => [rect(0, 0, 16, height, { fill: vertical(...fill) }), rule]),
    4,
  );
}

/**
 * The ends use the same colour at zero alpha, so only the opacity changes. `fade` must not exceed
 * 0.5 or the stops would run out of order: 0.3 gives 0, 0.3, 0.7 and 1.
 */
function fadingAtEnds(color: number, fade: number) {
  return horizontal([0, alpha(color, 0)], [fade, color], [1 - fade, color], [1, alpha(color, 0)]);
}

/** Ranges of peaks in mist, faint enough to sit behind any page. */
function hills(): Picture {
  const ridges = [
    "M0 150C22 140 34 62 62 60S96 150 126 152 160 104 186 106 226 176 268 172 318 118 346 122 372 150 396 140 420 22 452 20 488 128 512 132 532 110 540 104",
    "M0 176C14 150 26 138 42 142S78 214 112 212 150 170 178 174 236 232 290 228 352 168 386 172 428 214 462 206 506 150 540 168",
  ];
  const fill = vertical(alpha(MIST, 0.1), alpha(MIST, 0));
  // Both ridges run from x = 0 to x = 540; the suffix drops to the bottom, returns to the left and
  // closes the area. Where they overlap, the mist adds up.
  return picture(frameMetrics.width, 300, () => ridges.map((ridge) => path(`${ridge}V300H0Z`, { fill })));
}

/** A key-fret curl in each bottom corner. */
function cornerFrets({ width, height }: Plate): Markup {
  const fret = path("M8 31V17a9 9 0 0 1 9-9H31M13 25V13H25V20H18", {
    fill: "none",
    stroke: alpha(colors.gold, 0.45),
    strokeWidth: 1.2,
    strokeLinecap: "round",
    strokeLinejoin: "round",
  });
  // The curl is drawn for a top left corner, then flipped to the bottom. In a pop-up 96 by 160 its
  // point (8, 31) lands on (8, 129) and (88, 129). It reaches 31 units plus half a stroke, which
  // is why the pop-up asks for a corner of 34.
  return [
    group({ transform: `translate(0 ${height}) scale(1 -1)` }, fret),
    group({ transform: `translate(${width} ${height}) scale(-1 -1)` }, fret),
  ];
}

/** Sits inside the pop-up's trim, so its top corners follow the trim's inner curve. */
function popupTitle(): Picture {
  // The gradient runs only from 14 to 56 - 14 = 42, so the 14-unit borders stay flat. They also
  // hold the curves of radius 13 and the gold rule.
  return nineSlice(
    picture(48, 56, () => [
      path("M0 56V13A13 13 0 0 1 13 0H35A13 13 0 0 1 48 13V56Z", {
        fill: paintOf([0x1b3541, colors.bar], 14, 42),
      }),
      rect(0, 54, 48, 2, { fill: colors.gold }),
    ]),
    14,
  );
}

export const surfaces = {
  page: stretchPlate({ width: 16, height: 256, radius: 0, fill: gradients.page }),
  // Soft enough to be stored small and shown enlarged.
  hills: resized(hills(), frameMetrics.width / 2),
  header: screenBar(
    frameMetrics.headerHeight,
    [colors.bar, 0x0f1f27],
    rect(0, frameMetrics.headerHeight - 2, 16, 2, { fill: colors.gold }),
  ),
  footer: screenBar(
    frameMetrics.tabRowHeight,
    [0x0d1a21, colors.bar],
    rect(0, 0, 16, 1, { fill: alpha(colors.gold, 0.35) }),
  ),
  popup: stretchPlate({ ...POPUP, edge: TRIM, edgeWidth: 3 }, 34, cornerFrets(POPUP)),
  popup_title: popupTitle(),
  panel: stretchPlate({ ...PANEL, edge: colors.line, edgeWidth: 1 }),
  panel_inset: stretchPlate({
    ...PANEL,
    fill: colors.well,
    opacity: 0.5,
    edge: colors.line,
    edgeWidth: 1,
    edgeOpacity: 0.45,
  }),
  panel_gold: stretchPlate({ ...PANEL, edge: TRIM, edgeWidth: 2, sheen: 0.06 }),
  panel_glass: stretchPlate({ ...PANEL, radius: radii.medium, fill: colors.well, opacity: 0.72, edge: colors.gold }),
  row: stretchPlate({ ...ROW, edge: colors.line, edgeWidth: 1 }),
  row_selected: stretchPlate({ ...ROW, fill: [0x41605f, 0x2b4950], edge: TRIM, edgeWidth: 2 }),
  pill: barPlate({ ...PILL, opacity: 0.66 }),
  pill_gold: barPlate({ ...PILL, edge: 0x9c7226 }),
  divider: picture(200, 2, () => rect(0, 0.5, 200, 1, { fill: fadingAtEnds(colors.gold, 0.3), opacity: 0.6 })),
  flourish: picture(96, 12, () => [
    rect(0, 5.25, 78, 1.5, { fill: horizontal(alpha(colors.gold, 0), colors.gold) }),
    path("M89 1l5 5-5 5-5-5zM79 3l3 3-3 3-3-3z", { fill: colors.textGold }),
  ]),
  banner: picture(240, 40, () => [
    rect(0, 0, 240, 40, { fill: fadingAtEnds(colors.well, 0.3), opacity: 0.6 }),
    path("M0 0h240v1H0zM0 39h240v1H0z", { fill: fadingAtEnds(colors.gold, 0.45), opacity: 0.8 }),
  ]),
};
