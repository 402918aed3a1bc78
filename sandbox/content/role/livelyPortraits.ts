import { shades, type Tone } from "../art/color";
import { animate, FULL_TURN, swell } from "../art/effects/animate";
import { halo } from "../art/gradients";
import type { Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { atResolution, type Picture, place } from "../art/picture";
import { portrait } from "../art/recipes/portrait";
import { circle, type Markup, polar } from "../art/svg";

const FRAMES = 12;
const HEAD = 72;

/** As sharp as the still pictures beside which they are worn. */
const worn = (side: number, draw: (time: number) => Markup): Picture[] =>
  animate(side, side, FRAMES, draw).map((frame) => atResolution(frame, 2));

/** A head that leans out of its disc and back, in a twinkling light. */
export function livelyHead(subject: Subject, tone: Tone): Picture[] {
  const { light } = shades(tone);
  return worn(HEAD, (time) => [
    place(portrait(subject, tone, { size: HEAD, zoom: 1 + 0.14 * swell(time) }), 0, 0),
    glint(20, -18, 10 * swell(time) ** 2, light),
    glint(-22, 14, 8 * swell((time + 0.5) % 1) ** 2, light),
  ]);
}

/** Two sparks that chase each other round a frame, whose crest glows. */
export function livelyFrame(still: Picture, tone: Tone): Picture[] {
  const { light, base } = shades(tone);
  const radius = still.width * 0.4;
  const spark = (turn: number, size: number) => {
    const [x, y] = polar(0, 0, radius, turn);
    return glint(x, y, size, light);
  };
  return worn(still.width, (time) => [
    circle(0, -radius, 13 + 4 * Math.sin(time * FULL_TURN), { fill: halo(base, 0.9) }),
    place(still, 0, 0),
    [0, 180].flatMap((start) => [0, 1, 2].map((tail) => spark(start + time * 180 - tail * 11, 11 - 3 * tail))),
  ]);
}
