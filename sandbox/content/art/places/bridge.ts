/*
 * Draws a bridge across the full width, its reflection and two willows. One function, `deck`,
 * gives the height of the roadway at any x; the outline, the balustrade and the lamps all take it
 * from there and so stay together. The finished span is painted twice, flipped in the water and
 * then upright.
 */
import { alpha, darken, lighten } from "../color";
import { horizontal, vertical } from "../gradients";
import { ellipse, group, type Markup, path, rect, times } from "../svg";
import { materials, PLACE_WIDTH, type Place } from "./Place";
import { balustrade, lamp, willow } from "./parts";

const ARCH = { half: 104, rise: 92 };
/**
 * Must stay above the arch and its ring of stones, 92 + 15 = 107.
 */
const CREST = 136;

/** A moon bridge over still water, with a willow. */
export const bridge: Place = (height, palette) => {
  const stuff = materials(palette);
  const { stone, water } = stuff;
  const [middle, shore] = [PLACE_WIDTH / 2, height * 0.6];
  // In the middle the cosine is 1, which gives shore - 136. At x 0 its square is about 0.06, so
  // the deck is still some 29 above the shore.
  const deck = (x: number) => shore - 22 - (CREST - 22) * Math.cos(((x - middle) / 640) * Math.PI) ** 2;
  // The 28 points run from 0 to 27 * 20 = 540, the place's width; the two must change together.
  const way = times(28, (index) => `${index * 20} ${deck(index * 20)}`).join("L");
  const arch = `M${middle - ARCH.half} ${shore}A${ARCH.half} ${ARCH.rise} 0 0 1 ${middle + ARCH.half} ${shore}Z`;
  const span: Markup = [
    path(`M${way}V${shore}H0Z${arch}`, {
      fill: horizontal(stone.dark, stone.base, [0.5, stone.light], stone.base, stone.dark),
      fillRule: "evenodd",
    }),
    times(15, (index) => {
      const turn = (index / 14) * Math.PI;
      const [x, y] = [-Math.cos(turn), -Math.sin(turn)];
      return path(
        `M${middle + x * ARCH.half} ${shore + y * ARCH.rise}L${middle + x * (ARCH.half + 15)} ${shore + y * (ARCH.rise + 15)}`,
        { stroke: alpha(darken(stone.dark, 0.3), 0.8), strokeWidth: 2 },
      );
    }),
    path(`M${way}`, { fill: "none", stroke: stone.light, strokeWidth: 6 }),
    balustrade(4, PLACE_WIDTH - 4, deck, stuff),
  ];
  // The flip maps y to 2 * shore - y, so the waterline stays where it is.
  return [
    rect(0, shore, PLACE_WIDTH, height - shore, { fill: vertical(water.light, [0.25, water.base], water.dark) }),
    group({ transform: `translate(0 ${2 * shore}) scale(1 -1)`, opacity: 0.28 }, span),
    times(16, (index) =>
      ellipse((index * 197) % PLACE_WIDTH, shore + 14 + index * (height - shore) * 0.058, 30 + index * 5, 1.6, {
        fill: alpha(lighten(water.light, 0.4), 0.4),
      }),
    ),
    span,
    [112, PLACE_WIDTH - 112].map((x) => lamp(x, deck(x) - 66, 0.6, stuff)),
    willow(PLACE_WIDTH + 6, height * 0.46, -190, darken(lighten(stuff.tiles, 0.15), 0.1), "bridge"),
    willow(-6, height * 0.26, 110, darken(stuff.tiles, 0.15), "far bank"),
  ];
};
