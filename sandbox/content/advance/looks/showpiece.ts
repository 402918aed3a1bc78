import type { Picture } from "@sandbox/content/art/picture";
import { type Markup, times } from "@sandbox/content/art/svg";
import { onCanvas, type Sheets, screenSheet, slowly } from "@sandbox/content/world/figureSheets";
import { at, wave } from "@sandbox/content/world/inking";
import { AvatarConsts, type PartKey } from "@/world/avatar/AvatarConsts";

/** Draws a thing around the origin, within 50 of it, at a phase of its idling. */
export type Showpiece = (phase: number) => Markup;

const PHASES = slowly(times(8, (index) => index / 8));
const HOVER_HEIGHT = 62;

/** The screen figure of something that hovers by itself. */
export function showpieceSheets(
  model: string,
  draw: Showpiece,
  part: PartKey = AvatarConsts.PART_BODY,
  action: string = AvatarConsts.ACTION_STAND,
): Sheets {
  return screenSheet({
    model,
    part,
    action,
    direction: AvatarConsts.R_B,
    canvas: { side: 64, above: 128, below: 4 },
    poses: PHASES,
    // A weapon that nobody holds is on show, which would end after one pass.
    loops: true,
    draw: (phase) => at({ y: 2 * wave(phase) - HOVER_HEIGHT }, draw(phase)),
  });
}

/** The same thing at rest, for its card and its item. */
export function stillOf(draw: Showpiece): Picture {
  return onCanvas({ side: 52, above: 52, below: 52 }, 1, draw(0));
}
