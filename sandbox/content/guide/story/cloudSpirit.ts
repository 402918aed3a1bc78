/*
 * Draws the cloud spirit as a creature whose pose depends on the phase alone. Ribbon, body and
 * face are painted in that order, so the ribbon's foot is hidden behind the puffs and the face
 * lies on top.
 */
import { circle, ellipse, path } from "../../art/svg";
import type { Creature } from "../../world/creatures/motion";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../../world/inking";

const JADE = 0x5cd6b8;
const PUFFS =
  "M-22-10A12 12 0 0 1-28-33A15 15 0 0 1-10-51A15 15 0 0 1 16-49A13 13 0 0 1 29-31A12 12 0 0 1 21-10Q0-4-22-10Z";

const face = [
  paired(
    ellipse(9, -30, 3, 4.2, { fill: INK }),
    circle(9, -31.6, 1.2, { fill: 0xffffff }),
    ellipse(16, -23, 4.4, 2.6, { fill: 0xffa9b8, opacity: 0.8 }),
  ),
  line("M-3.5-24Q0-19.5 3.5-24", INK, 1.4),
];

/** 小岫, the little cloud who leads the player through the story and through the screens. */
export const CLOUD_SPIRIT: Creature = {
  height: 72,
  face: [3, -30],
  brow: [2, -56],
  // The body bobs between -4 and 0 as the wave runs from -1 to 1, so it rises from its resting
  // place but does not sink below it.
  draw: ({ phase }) =>
    at(
      { y: 2 * wave(phase) - 2 },
      at({ x: 2, y: -54, turn: 8 * wave(phase) }, band("M0 0Q-6-11 3-13Q9-12 6-7", JADE, 3)),
      path(PUFFS, inked(0xf4fbff)),
      at({ x: 3 }, face, band("M-13-12Q0-7 13-12", JADE, 3), circle(0, -7, 3.6, inked(GOLD, 1))),
    ),
};
