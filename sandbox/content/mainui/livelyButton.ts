/*
 * Turns a button's art into a looping effect in which the emblem sways while puffs drift from its
 * top. Each frame is an emblem picture drawn for one moment of the loop and set into the same kind
 * of medallion as the still button. All movement is computed from a time between 0 and 1, so the
 * frames need no state from one another.
 */
import { BUTTON } from "@/mainui/barMetrics";
import { shades, type Tone } from "../art/color";
import { FULL_TURN, swell } from "../art/effects/animate";
import { emblem, type Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { medallion } from "../art/recipes/medallion";
import { circle, group, times } from "../art/svg";
import type { EffectRecipe } from "../widgets/effects/effectSheets";
import { BUTTON_RESOLUTION, type ButtonArt } from "./barButtons";

const FRAMES = 12;
const SIDE = 40;
const MIDDLE = SIDE / 2;
const EMBLEM = { y: 23, size: 36 };
const TOP = 6;
const PUFFS = 3;
const GOLDEN_BREATH = 0xffd768;
/** How far the emblem sways to either side, in degrees. */
const SWAY = { calm: 4, stirred: 9 } as const;

function livelyEmblem(subject: Subject, tone: Tone, isStirred: boolean, time: number): Picture {
  const degrees = isStirred ? SWAY.stirred : SWAY.calm;
  const fill = isStirred ? GOLDEN_BREATH : shades(tone).light;
  // The turning point is the middle of the lower edge, so the emblem swings like a plant on its
  // root. A quarter through the loop the sine is 1 and the tilt is greatest, 4 degrees when calm
  // and 9 when stirred.
  const sway = `rotate(${degrees * Math.sin(FULL_TURN * time)} ${MIDDLE} ${SIDE})`;
  const puff = (index: number) => {
    // The remainder wraps each puff back to its start. At time 0 the three puffs have ages 0, 1/3
    // and 2/3, so they are spread evenly over the loop.
    const age = (time + index / PUFFS) % 1;
    return circle(MIDDLE + age * 18, TOP - age * 6, 5 * swell(age), { fill });
  };
  const glintBeside = (index: number) => {
    // Two glints run half a loop apart, one at x 1 and the other at x 39, each rising from 24 to
    // 12.
    const age = (time + index / 2) % 1;
    return glint(1 + index * 38, 24 - age * 12, 8 * swell(age));
  };
  return picture(SIDE, SIDE, () => [
    times(PUFFS, puff),
    group({ transform: sway }, emblem(subject, MIDDLE, EMBLEM.y, EMBLEM.size)),
    isStirred && times(2, glintBeside),
  ]);
}

/** The effect for a button's `motion`: its emblem sways and breathes, and shines as well while it is stirred. */
export function livelyButton([subject, name, tone = "ink"]: ButtonArt, isStirred = false): EffectRecipe {
  // Time runs from 0 to 11/12 and never reaches 1, which would repeat the first frame and make the
  // loop halt for a moment.
  const frame = (index: number) =>
    medallion(livelyEmblem(subject, tone, isStirred, index / FRAMES), name, { tone, size: BUTTON.width });
  return { resolution: BUTTON_RESOLUTION, layers: [times(FRAMES, frame)] };
}
