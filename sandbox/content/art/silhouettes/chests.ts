/*
 * Builds four drawings of one chest out of shared pieces: a box, its fittings, a plate and either
 * a shut or a folded lid. Pieces that stay in place are built once as constants, while those that
 * move or change size are functions. An entry of `chests` hands `carve` the solid pieces first and
 * the lines over them second. Pieces are painted in list order, so the box comes last in the open
 * chests to cover the foot of the lid and of the treasure.
 */
import { BLACK } from "../color";
import { circle, ellipse, group, type Markup, path, rect } from "../svg";
import { carve, hole, mirrored } from "./carve";

/**
 * The stroke is centred on the outline, so 7 of its 14 units eat into the piece and 7 cover what
 * was painted before. A different width must come after the spread, or this one wins.
 */
const APART = { stroke: BLACK, strokeWidth: 14, strokeLinejoin: "round" };

/** The lacquered box from its rim down, with cloud-shaped fittings at its corners. */
const box: Markup = [mirrored(path("M62 440H150L132 474Q112 500 62 494Z", {})), path("M48 262H464L448 462H64Z", APART)];
const fittings: Markup = mirrored(
  path("M66 462L62 404Q92 396 96 424Q122 420 124 462M54 304Q84 304 86 270", { strokeWidth: 12 }),
);
/** A round plate of brass with its latch. */
const plate = (y: number): Markup => [
  circle(256, y, 62, APART),
  rect(238, y - 34, 36, 68, { rx: 10, ...APART, strokeWidth: 10 }),
  hole(`M247 ${y - 4}h18v20h-18z`),
];
/**
 * The lower edge at 262 meets the top of the box panel, and the lid overhangs that panel by 8 on
 * either side.
 */
const lid: Markup = path("M40 262Q44 148 128 116Q256 84 384 116Q468 148 472 262Z", APART);
const lidSeams: Markup = mirrored(path("M146 112Q112 168 112 250", { strokeWidth: 11 }));

/** The lid from below, folded back. */
const openLid: Markup = [path("M66 36Q256 4 446 36L486 232H26Z", APART), hole("M112 88Q256 62 400 88L420 206H92Z")];
/**
 * The star is one unit in radius around the origin and is scaled before it is moved, so `radius`
 * is its reach: 58 at y 138 spans 80 to 196.
 */
const glint = (x: number, y: number, radius: number): Markup =>
  path("M0-1Q0.2-0.2 1 0Q0.2 0.2 0 1Q-0.2 0.2-1 0Q-0.2-0.2 0-1Z", {
    transform: `translate(${x} ${y}) scale(${radius})`,
  });
/**
 * The hull is painted after the ellipse and hides its lower part. The scale widens the stroke too,
 * so 11 becomes 11.44 at 1.04.
 */
const ingot = (x: number, y: number, scale: number): Markup =>
  group(
    { transform: `translate(${x} ${y}) scale(${scale})`, ...APART, strokeWidth: 11 },
    ellipse(0, -18, 38, 34, {}),
    path("M-84-26Q-56 4 0 4Q56 4 84-26Q80 50 40 58H-40Q-80 50-84-26Z", {}),
  );
/**
 * The highlight is a quarter circle of half the radius: for a pearl at 88, 232 of radius 30 it
 * runs from 73, 232 to 88, 217. It needs `fill: "none"`, since an open arc would be filled
 * otherwise.
 */
const pearl = (x: number, y: number, radius: number): Markup => [
  circle(x, y, radius, { ...APART, strokeWidth: 11 }),
  path(`M${x - radius * 0.5} ${y}A${radius * 0.5} ${radius * 0.5} 0 0 1 ${x} ${y - radius * 0.5}`, {
    fill: "none",
    stroke: BLACK,
    strokeWidth: 7,
  }),
];

/** Boxes of lacquer and brass, as treasures of this land are kept in. */
export const chests = {
  // A plate at 268 spans 206 to 330 and so bridges the seam at 262. The open chests use 340, which
  // keeps the plate wholly on the box, from 278 to 402.
  chest: () => carve([box, lid], [fittings, lidSeams, plate(268)]),

  "open-chest": () =>
    carve([openLid, glint(256, 138, 58), glint(160, 128, 30), glint(352, 150, 34), box], [fittings, plate(340)]),

  "open-treasure-chest": () =>
    carve(
      [
        openLid,
        pearl(88, 232, 30),
        pearl(424, 232, 30),
        ingot(256, 128, 1.04),
        ingot(172, 208, 1.04),
        ingot(340, 208, 1.04),
        box,
      ],
      [fittings, plate(340)],
    ),

  "locked-chest": () =>
    carve([box, lid], [fittings, lidSeams, path("M40 196H472M48 380H464", { strokeWidth: 11 }), plate(268)]),
};
