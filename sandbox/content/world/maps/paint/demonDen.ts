/*
 * Builds the look of a cavern as one style object: a theme with sky, heavens and peaks, the
 * colours for stone, rock and tiles, and a crystal cluster that takes the place of a tree. The
 * heavens are drawn once, while the module loads, whereas the crystals and crags are functions
 * that draw themselves afresh from the roll handed to them.
 */
import { alpha, darken, lighten } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { circle, ellipse, path, times } from "../../../art/svg";
import { at, dice, level, type Motif, pick } from "./brush";
import { crag } from "./distance";
import { groundShadow } from "./plants";
import type { TerraceStyle } from "./terrace";

const MIST = 0x54265c;
const ROCK = 0x38204e;
/**
 * The first entry also tints the halo behind the eyes, so reordering the list recolours them too.
 */
const GLOWS = [0xff4a5c, 0xb46aff, 0xff8a3c] as const;

/** It hangs from the ceiling. */
const stalactite = (x: number, length: number, half: number) =>
  path(
    `M${x - half} 0Q${x - half * 0.4} ${length * 0.4} ${x} ${length}Q${x + half * 0.5} ${length * 0.4} ${x + half} 0Z`,
    {
      fill: vertical(darken(ROCK, 0.6), ROCK, lighten(ROCK, 0.18)),
    },
  );

/** Whoever lives here looks on from the dark. */
const eyes = (x: number, y: number, size: number) =>
  [-1, 1].map((side) =>
    at(x + side * size * 1.5, y, 1, [
      circle(0, 0, size * 2.4, { fill: halo(GLOWS[0], 0.6) }),
      path(`M${-size * side} ${-size * 0.7}L${size * side} 0Q0 ${size} ${-size * side} ${-size * 0.7}Z`, {
        fill: 0xffd88a,
      }),
    ]),
  );

/** A cluster of crystals that glow from within, about 200 high. */
const crystals: Motif = (roll) => {
  const color = pick(roll, GLOWS);
  // Shards grow with their index and later ones cover earlier ones: the first leans -58 and is 90
  // high, the last is upright, 194 high, and so stands in front.
  const shards = [-58, 54, -30, 28, 0].map((lean, index) => {
    const [tall, half] = [90 + index * 26, 15 + index * 2];
    const tip = lean * 1.25;
    const body = `M${lean * 0.4 - half} 4L${tip - half * 0.8} ${-tall * 0.78}L${tip} ${-tall}L${tip + half * 0.8} ${-tall * 0.74}L${lean * 0.4 + half} 4Z`;
    return [
      path(body, { fill: horizontal(lighten(color, 0.5), color, darken(color, 0.45)) }),
      path(`M${tip} ${-tall}L${lean * 0.4 + 2} 4`, { stroke: alpha(0xffffff, 0.5), strokeWidth: 2 }),
    ];
  });
  return [groundShadow(80, 0.6), ellipse(0, -50, 130, 120, { fill: halo(color, 0.45) }), shards];
};

/**
 * Used up by the stalactites at load time; the parameter of the same name in crystals hides it
 * there. Stalactites are at most 260 long and the highest eyes sit at 286 in the same group, so no
 * tip reaches them.
 */
const roll = dice("demon den");

/** A cavern under the mountains, lit by its crystals and by what lives there. */
export const demonDen: TerraceStyle = {
  theme: {
    name: "den",
    sky: [0x0c0616, [0.45, 0x22103a], [0.8, 0x421c50], MIST],
    heavens: at(0, 130, 1, [
      times(30, (index) => stalactite(index * 36 - 260, roll(70, 260), roll(20, 44))),
      [
        [-120, 330, 6],
        [60, 286, 4.5],
        [560, 300, 5],
        [690, 352, 6.5],
      ].map(([x = 0, y = 0, size = 0]) => eyes(x, y, size)),
    ]),
    clouds: [0x3c1c50, 0x241036],
    mist: MIST,
    peaks: (loop) => loop.scatter(9, level(-4), level(2), crag(190, { rock: ROCK, mist: MIST }), [0.7, 1.3]),
  },
  stone: { light: 0x9a84ac, base: 0x69527e, dark: 0x34234c },
  rock: 0x3c2454,
  tiles: 0x7c2038,
  tree: crystals,
};
