/*
 * Draws the four ring looks, each a function from a phase to layered vector markup. Everything is
 * placed around the origin with y growing downwards, and later entries paint over earlier ones, so
 * the order of the arrays is the depth of the picture. Movement enters only through the phase,
 * which the looks pass to wave or to the parts they borrow. The aura and the hoop are shared by
 * all four, while the pearl serves the dragon and phoenix.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { luckyKnot } from "@sandbox/content/art/emblems";
import { halo, radial } from "@sandbox/content/art/gradients";
import { place } from "@sandbox/content/art/picture";
import { circle, ellipse, type Markup, path, polar, times } from "@sandbox/content/art/svg";
import type { Showpiece } from "../../advance/looks/showpiece";
import { AT_REST } from "../../world/creatures/motion";
import { serpentHead } from "../../world/creatures/waterFolk";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../../world/inking";

const RUBY = 0xe23c54;
const JADE = 0x7fd8b0;
const SILVER = 0xdfe8f6;

/**
 * A glow of radius 52 about the centre. Each look lists it first so that it stays behind the ring.
 */
const aura = (color: number): Markup => circle(0, 0, 52, { fill: halo(color, 0.6) });

/** A ring seen from the front. */
function hoop(color: number, radius: number, width: number): Markup {
  const round = (stroke: number, strokeWidth: number, opacity?: number) =>
    circle(0, 0, radius, { fill: "none", stroke, strokeWidth, opacity });
  // Circles of one radius are stacked from wide to narrow, so each leaves an edge of the one
  // below. With width 8 the strokes are 10.6, 8 and 4, which shows 1.3 of ink on either side. The
  // white arc at the upper left starts and ends at about 0.995 of the radius, so it stays on the
  // band at any size.
  return [
    round(INK, width + 2.6),
    round(darken(color, 0.15), width),
    round(lighten(color, 0.25), width * 0.5),
    path(`M${-radius * 0.86} ${-radius * 0.5}A${radius} ${radius} 0 0 1 ${-radius * 0.3} ${-radius * 0.95}`, {
      fill: "none",
      stroke: WHITE,
      strokeWidth: width * 0.34,
      strokeLinecap: "round",
      opacity: 0.85,
    }),
  ];
}

/** The flaming pearl that dragons and phoenixes play with. */
function pearl(size: number, phase: number): Markup {
  // The turn also shifts the phase, by about -0.44, 0 and 0.44 for the three tongues, so that they
  // don't sway in step. The minus signs written into the path both separate the numbers and negate
  // them: size 9 gives "1.8-18", a point 18 above the centre. The size must therefore be positive,
  // or two minus signs would meet.
  const flame = (turn: number) =>
    at(
      { turn: turn + 4 * wave(phase + turn / 90) },
      path(
        `M${-size * 0.7} ${-size * 0.5}Q${-size * 0.3}-${size * 1.5} ${size * 0.2}-${size * 2}Q${size * 0.1}-${size * 1.3} ${size * 0.8}-${size * 0.4}Z`,
        inked(0xffcf4a, 1),
      ),
    );
  // The flames are painted before the ball, which hides their roots: these lie about 0.86 and 0.89
  // of the size from the centre, inside its edge.
  return [
    circle(0, 0, size * 2.2, { fill: halo(0xffc8a8, 0.5 + 0.25 * wave(phase)) }),
    [-40, 0, 40].map(flame),
    circle(0, 0, size, { fill: radial(WHITE, 0xfff0ea, 0xf2b0a8), stroke: INK, strokeWidth: 1.4 }),
    ellipse(-size * 0.32, -size * 0.36, size * 0.26, size * 0.18, { fill: WHITE }),
  ];
}

/** A band of jade that wears the knot of two hearts that beat as one. */
export const knotRing: Showpiece = (phase) => {
  // The gold beads lie about 27 from the hoop's centre, on the middle of the band, so they must
  // move if its radius changes. The knot comes last and covers the top of the ring.
  return [
    aura(RUBY),
    at({ y: 12 }, hoop(JADE, 27, 8), paired(circle(24, 12, 2.6, inked(GOLD, 0.8)), circle(27, 0, 2, inked(GOLD, 0.8)))),
    at({ y: -28, turn: 4 * wave(phase) }, place(luckyKnot, 0, 10, 0.54)),
  ];
};

/** Two rings linked for ever, one with a star and one with the moon. */
export const starAndMoon: Showpiece = (phase) => {
  // Even corners lie 9.5 from the centre and odd ones 4, at steps of 36 degrees, which makes a
  // star with five points. Each corner becomes an "x y" string, ready to be joined with L into a
  // closed path.
  const points = times(10, (index) => polar(0, 0, index % 2 ? 4 : 9.5, index * 36).join(" "));
  // The centres are 26 apart with radii of 21, so the hoops cross at x 0, about 16.5 above and
  // below y 10. Gold is painted second and covers silver at both crossings; repainting the lower
  // silver arc makes them look linked. Its ink is 9 wide, the hoop's 6.4 plus 2.6, and the silver
  // arc runs slightly longer to cover the ends of the ink. Moon and star turn in opposite
  // directions.
  return [
    aura(0x8fb4ff),
    at({ x: -13, y: 10, turn: -8 }, hoop(SILVER, 21, 6.4)),
    at({ x: 13, y: 10, turn: 8 }, hoop(GOLD, 21, 6.4)),
    // The silver one passes over the golden one where they cross below.
    at(
      { x: -13, y: 10 },
      path("M10 18.5A21 21 0 0 0 20.4 5", { fill: "none", stroke: INK, strokeWidth: 9 }),
      path("M9 19A21 21 0 0 0 20.6 4", { fill: "none", stroke: SILVER, strokeWidth: 6.4 }),
    ),
    at(
      { x: -17, y: -17, turn: 8 * wave(phase) },
      path("M6-9A11 11 0 1 0 6 9A9.2 9.2 0 0 1 6-9Z", inked(0xcfe0ff, 1.3)),
    ),
    at({ x: 17, y: -17, turn: -8 * wave(phase) }, path(`M${points.join("L")}Z`, inked(0xffdc6a, 1.3))),
  ];
};

/** A vine of red beans, the seeds of longing. */
export const beanVine: Showpiece = (phase) => {
  const BARK = 0xb98a5a;
  const LEAF = 0x62b86c;
  // The centre at y 10 and the radius 27 repeat those of the hoop below, which roots the leaves on
  // the vine. Change them together. The extra 30 degrees lean each leaf over to one side.
  const leaf = (angle: number) => {
    const [x, y] = polar(0, 10, 27, angle);
    return at(
      { x, y, turn: angle + 30 },
      path("M0 0Q-7-8 0-17Q7-8 0 0Z", inked(LEAF, 1)),
      line("M0-2V-12", WHITE, 0.8, 0.5),
    );
  };
  // The shine scales with the bean: at size 10 it sits 3 to the left and 3 above the centre.
  const bean = (x: number, y: number, size: number) => [
    ellipse(x, y, size, size * 0.82, inked(RUBY, 1.2)),
    ellipse(x - size * 0.3, y - size * 0.3, size * 0.3, size * 0.2, { fill: WHITE, opacity: 0.9 }),
  ];
  // The largest bean is listed last so that it overlaps the two beside it, and all three sway as
  // one group.
  return [
    aura(0xff8a6a),
    at(
      { y: 10 },
      hoop(BARK, 27, 6.5),
      line("M-27 0Q-20 8-24 14M27-3Q20 6 23 15M-8 26Q0 20 9 26", darken(BARK, 0.4), 1.4),
    ),
    [-70, -38, 40, 72, 128, -130].map(leaf),
    at({ y: -20, turn: 4 * wave(phase) }, bean(-11, 1, 8.5), bean(11, 1, 8.5), bean(0, -9, 10)),
  ];
};

/** A dragon and a phoenix play with a pearl, on a band of gold inlaid with jade. */
export const dragonAndPhoenix: Showpiece = (phase) => {
  // Four plumes fan out from one root at 28, 52, 76 and 100 degrees before the sway. The index
  // divided by 6 delays each a little, so the movement runs through the fan, and odd plumes are
  // orange between the red ones.
  const plume = (index: number) =>
    at(
      { x: 11, y: -11, turn: 28 + index * 24 + 3 * wave(phase + index / 6) },
      path("M-4 0Q-7-18 0-31Q7-18 4 0Z", inked(index % 2 ? 0xff9a3c : 0xf05a4a, 1.1)),
      circle(0, -23, 2.2, { fill: 0xfff0a8 }),
    );
  // The head follows the body and covers its upper end near (-25, -28). Phase is written after the
  // spread of AT_REST so that it replaces any resting phase.
  const dragon = [
    band("M-4-14Q-22-10-25-28", 0x3fb0a0, 10),
    at({ x: -25, y: -31, scale: 0.6 }, serpentHead(0x3fb0a0, 0xf4ffe0, 0xf6b83c, { ...AT_REST, phase })),
  ];
  // The jade inlay is one arc stroked twice, 5 wide in a dark tone and then 3.4 in jade, which
  // leaves a dark edge of 0.8 on each side. Its ends lie about 27 from the hoop's centre, in the
  // middle of the gold. The pearl is last and stays in front of dragon and plumes.
  return [
    aura(GOLD),
    times(4, plume),
    at(
      { y: 14 },
      hoop(GOLD, 27, 9),
      path("M25 10A27 27 0 0 1-25 10", {
        fill: "none",
        stroke: darken(JADE, 0.5),
        strokeWidth: 5,
        strokeLinecap: "round",
      }),
      path("M25 10A27 27 0 0 1-25 10", { fill: "none", stroke: JADE, strokeWidth: 3.4, strokeLinecap: "round" }),
    ),
    dragon,
    at({ y: -16 }, pearl(9, phase)),
  ];
};
