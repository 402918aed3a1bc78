import { BLACK, WHITE } from "../color";
import { define, group, type Markup, path, rect } from "../svg";
import { text } from "../text";

/** The side of the square that silhouettes are drawn in, as the stock ones are. */
export const SIDE = 512;

/** A silhouette with the lines of its drawing cut out, so that it takes any fill. */
export function carve(shape: Markup, cuts?: Markup): string {
  const square = { x: 0, y: 0, width: SIDE, height: SIDE };
  const line = { fill: "none", stroke: BLACK, strokeWidth: 13, strokeLinecap: "round", strokeLinejoin: "round" };
  const mask = define(
    "mask",
    { maskUnits: "userSpaceOnUse", ...square },
    group({ fill: WHITE }, shape),
    group(line, cuts),
  );
  return rect(0, 0, SIDE, SIDE, { mask });
}

/** What stands on the left, and its reflection on the right. */
export const mirrored = (half: Markup): string =>
  group({}, half, group({ transform: `translate(${SIDE}) scale(-1 1)` }, half));

/** A stroke as part of a silhouette. */
export const cord = (d: string, strokeWidth: number): string =>
  path(d, { fill: "none", stroke: WHITE, strokeWidth, strokeLinecap: "round", strokeLinejoin: "round" });

/** A hole of any shape. */
export const hole = (d: string): string => path(d, { fill: BLACK, stroke: "none" });

/** A character as a hole, in the middle. */
export const glyph = (character: string, y: number, size: number): string =>
  group({ stroke: "none" }, text(character, SIDE / 2, y, { size, font: "heavySerif", fill: BLACK }));
