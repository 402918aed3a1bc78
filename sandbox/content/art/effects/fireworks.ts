import { alpha, shades, WHITE } from "../color";
import { glow } from "../filters";
import { halo } from "../gradients";
import { glint } from "../ornaments";
import { circle, group, path, polar, times } from "../svg";
import { animateSquare, type Effect, easeOut, swell } from "./animate";

/** When the rocket bursts and when the last spark is out, as shares of a round. The rest is dark. */
const [BURST, END] = [0.22, 0.86];
/** From the middle outwards: how many sparks, how far they fly, and their colour, if not the tone's. */
const RINGS = [
  { sparks: 8, reach: 16, color: WHITE },
  { sparks: 13, reach: 29, color: 0xffd76a },
  { sparks: 18, reach: 42 },
] as const;
const FALL = 9;

/** A rocket climbs and bursts into rings of sparks, which sink as they fade. Loops. */
export const fireworks: Effect = (tone = "red", { size = 220, frames = 22 } = {}) => {
  const { light, base } = shades(tone);
  const rocket = (climb: number) => {
    const y = 50 * (1 - easeOut(climb));
    return [
      path(`M0 ${y}L0 ${y + 16 * (1 - climb)}`, { stroke: 0xffd76a, strokeWidth: 1.4, strokeLinecap: "round" }),
      glint(0, y, 5, 0xffd76a),
    ];
  };
  const burst = (age: number) => {
    const sink = FALL * age ** 2;
    const spark = (ring: (typeof RINGS)[number], index: number) => {
      const degrees = (index * 360) / ring.sparks + ring.reach;
      const tip = polar(0, sink, ring.reach * easeOut(age), degrees);
      const tail = polar(0, sink * 0.7, ring.reach * easeOut(Math.max(0, age - 0.16)), degrees);
      const color = "color" in ring ? ring.color : light;
      return [
        path(`M${tail.join(" ")}L${tip.join(" ")}`, { stroke: alpha(color, 0.75), strokeWidth: 0.9 }),
        circle(...tip, 1.3 * (1 - age * 0.5), { fill: color }),
      ];
    };
    return group(
      { opacity: 1 - age ** 3 },
      circle(0, 0, 30, { fill: halo(base, 0.7 * swell(Math.min(1, age * 1.5))) }),
      glow(
        base,
        1,
        RINGS.map((ring) => times(ring.sparks, (index) => spark(ring, index))),
      ),
    );
  };
  return animateSquare(size, frames, (time) => {
    if (time < BURST) return rocket(time / BURST);
    return time < END && burst((time - BURST) / (END - BURST));
  });
};
