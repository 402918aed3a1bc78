/*
 * Paints a pond that fills the lower part of the picture, with a pavilion at its far edge. Nearly
 * everything is measured from the shore line, a fixed share of the height, so the scene adapts to
 * taller pictures. The pavilion is built once and painted twice, first upside down as its
 * reflection. Lotuses and willow come last, since they stand nearest.
 */
import { alpha, darken, lighten, mix, WHITE } from "../color";
import { halo, vertical } from "../gradients";
import { seeded } from "../seeded";
import { circle, ellipse, group, type Markup, path, rect, times } from "../svg";
import { materials, PLACE_WIDTH, type Place } from "./Place";
import { eaves, lamp, willow } from "./parts";

/**
 * Degrees from upright, outermost pairs first, so that the upright petal is painted last and lies
 * over the others.
 */
const PETALS = [-74, 74, -48, 48, -24, 24, 0];

/** A lotus pond before a pavilion on piles. */
export const pond: Place = (height, palette) => {
  const stuff = materials(palette);
  const { water, stone, lacquer, gilt } = stuff;
  // Shared by all the lotuses, two draws each: one for the place across, then one for whether it
  // blooms. Changing that order rearranges the pond.
  const random = seeded("pond");
  const shore = height * 0.52;
  const leafTone = mix(0x3f9c74, palette.rock, 0.3);
  const bloomTone = mix(0xff9cc4, palette.horizon, 0.15);
  const pad = (): Markup => [
    path("M0 0L34-7A36 13 0 1 0 35 5Z", { fill: vertical(lighten(leafTone, 0.2), darken(leafTone, 0.2)) }),
    path("M0 0L-30-4M0 0L-14 10M0 0L16 11M0 0L-8-11", { stroke: alpha(darken(leafTone, 0.4), 0.6), strokeWidth: 1 }),
  ];
  const bloom = (): Markup => [
    path("M0 0V-20", { stroke: darken(leafTone, 0.2), strokeWidth: 3 }),
    PETALS.map((turn) =>
      path("M0 0Q-13-16 0-34Q13-16 0 0Z", {
        fill: vertical(lighten(bloomTone, 0.1), mix(bloomTone, WHITE, 0.6)),
        stroke: alpha(darken(bloomTone, 0.4), 0.5),
        transform: `translate(0 -18) rotate(${turn})`,
      }),
    ),
  ];
  // Runs from the shore to the front, so nearer leaves cover farther ones.
  const lotuses = times(24, (index) => {
    const nearness = index / 23;
    // Goes from `shore + 26` to `height - 4`. The power above 1 crowds the rows towards the shore,
    // as distance does.
    const y = shore + 26 + (height - shore - 30) * nearness ** 1.3;
    // Multiplying by 5 visits the eight columns as 0, 5, 2, 7, 4, 1, 6, 3, which keeps successive
    // rows apart. Column 5 with a draw of 0.5 lands at 5.5 * 72 - 20 = 376.
    const x = (((index * 5) % 8) + random()) * 72 - 20;
    const scale = 0.5 + 1.1 * nearness;
    return group({ transform: `translate(${x} ${y}) scale(${scale})` }, pad(), random() < 0.42 && bloom());
  });
  // From the piles up to the knob, around x = 412. The upper storey starts 2 below the lower
  // ridge, so no gap shows between them.
  const pavilion: Markup = [
    [-66, -24, 24, 66].map((across) => rect(412 + across - 4, shore - 14, 8, 50, { fill: darken(stone.dark, 0.25) })),
    rect(324, shore - 26, 176, 14, { rx: 2, fill: vertical(stone.light, stone.dark) }),
    rect(350, shore - 116, 124, 92, { fill: alpha(stuff.lamplight, 0.3) }),
    [-72, -30, 30, 72].map((across) =>
      rect(412 + across - 5, shore - 120, 10, 96, { fill: vertical(lighten(lacquer, 0.1), darken(lacquer, 0.4)) }),
    ),
    path(`M340 ${shore - 46}H484M340 ${shore - 36}H484`, { stroke: lacquer, strokeWidth: 3 }),
    eaves(412, shore - 114, 124, 50, stuff),
    rect(380, shore - 186, 64, 24, { fill: darken(lacquer, 0.2) }),
    eaves(412, shore - 180, 70, 44, stuff),
    circle(412, shore - 230, 7, { fill: gilt }),
    lamp(412, shore - 104, 0.7, stuff),
  ];
  return [
    rect(0, shore, PLACE_WIDTH, height - shore, { fill: vertical(water.light, [0.2, water.base], water.dark) }),
    ellipse(162, shore + 60, 60, 90, { fill: halo(palette.orb, 0.5) }),
    group({ transform: `translate(0 ${2 * shore + 20}) scale(1 -1)`, opacity: 0.22 }, pavilion),
    times(12, (index) =>
      ellipse((index * 173) % PLACE_WIDTH, shore + 10 + index * 24, 26 + index * 5, 1.5, {
        fill: alpha(lighten(water.light, 0.4), 0.4),
      }),
    ),
    pavilion,
    lotuses,
    willow(-8, height * 0.5, 170, darken(lighten(stuff.tiles, 0.12), 0.1), "pond"),
  ];
};
