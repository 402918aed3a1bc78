/*
 * Draws a wall with a round window, a floor and two bookcases filled by rows. The window is a real
 * hole, so the landscape shows in it. Book piles take their cloth, number and offsets from one
 * seeded sequence, left case first, so a change to one pile alters those after it.
 */
import { alpha, darken, lighten, mix } from "../color";
import { halo, vertical } from "../gradients";
import { seeded } from "../seeded";
import { circle, type Markup, path, rect, times } from "../svg";
import { materials, PLACE_WIDTH, type Place } from "./Place";
import { lamp } from "./parts";

/**
 * A row has 62 - 8 = 54 free above its board, enough for the tallest pile, 5 * 9 = 45.
 */
const SHELVES = { width: 128, rise: 62 };
/** The covers of stitched books, which lie on each other with a title slip hanging down. */
const CLOTHS = [0x34588c, 0x2f7f88, 0xa87a3c, 0x34588c, 0x8c3a34];

/** Scrolls and piles of books up to the ceiling, round a moon window. */
export const library: Place = (height, palette) => {
  const stuff = materials(palette);
  const { wood, gilt, stone } = stuff;
  const random = seeded("library");
  const [middle, eye, floor] = [PLACE_WIDTH / 2, height * 0.32, height * 0.7];
  const radius = 150;
  // Two half circles, since an SVG arc that ends where it starts is not drawn.
  const window = `M${middle - radius} ${eye}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;
  const books = (left: number, base: number): Markup =>
    times(3, (pile) => {
      // Hides the window's `middle` inside this callback. Piles stand at 26, 64 and 102 from the
      // left edge.
      const middle = left + 26 + pile * 38;
      const cloth = CLOTHS[Math.floor(random() * CLOTHS.length)] ?? wood;
      const cover = mix(cloth, palette.rock, 0.38);
      const paper = mix(0xf0dcae, palette.rock, 0.4);
      // Gives 3 to 5 volumes for draws from 0 up to 1.
      const volumes = 3 + Math.floor(3 * random());
      return [
        times(volumes, (volume) => {
          const [x, y] = [middle - 17 + 3 * random(), base - 9 * (volume + 1)];
          return [
            rect(x, y, 31, 9, { rx: 1, fill: vertical(lighten(cover, 0.12), darken(cover, 0.3)) }),
            rect(x + 1, y + 2.4, 29, 4.2, { fill: paper }),
          ];
        }),
        rect(middle - 3, base - 9 * volumes + 3, 6, 17, { fill: lighten(paper, 0.25) }),
        rect(middle - 0.7, base - 9 * volumes + 6, 1.4, 11, { fill: darken(wood, 0.4) }),
      ];
    });
  const scrolls = (left: number, base: number): Markup =>
    times(13, (index) => {
      // Seven scrolls lie below and six above, shifted by 8, half a step, so that they rest in the
      // gaps.
      const row = index > 6 ? 1 : 0;
      const [x, y] = [left + 17 + (index % 7) * 16 + row * 8, base - 9 - row * 14];
      return [
        circle(x, y, 8, { fill: mix(0xf0dcae, palette.rock, 0.35), stroke: darken(wood, 0.4) }),
        circle(x, y, 2.6, { fill: index % 3 ? gilt : stuff.lacquer }),
      ];
    });
  const shelves = (left: number): Markup => [
    rect(left, 0, SHELVES.width, floor + 30, { fill: darken(wood, 0.55) }),
    times(Math.ceil((floor + 30) / SHELVES.rise), (row) => {
      // Rows count upwards from a board 20 below the floor's edge. At a height of 1000 there are
      // 12, and the top one is at 720 - 11 * 62 = 38.
      const base = floor + 20 - row * SHELVES.rise;
      // Every third row holds scrolls: 0, 3, 6 on the left and 2, 5, 8 on the right, so they don't
      // face each other.
      return [
        (row + (left > middle ? 1 : 0)) % 3 ? books(left, base) : scrolls(left, base),
        rect(left, base, SHELVES.width, 8, { fill: vertical(lighten(wood, 0.25), wood) }),
      ];
    }),
    [left, left + SHELVES.width - 7].map((x) =>
      rect(x, 0, 7, floor + 34, { fill: vertical(lighten(wood, 0.2), darken(wood, 0.2)) }),
    ),
  ];
  // The frame is one circle stroked at 22, 12 and 2, each narrower stroke leaving a band of the
  // one before. The bookcases come later and overlap the window's sides by 8: it spans 120 to 420,
  // they leave 128 to 412.
  return [
    path(`M0 0H${PLACE_WIDTH}V${floor}H0Z${window}`, {
      fill: vertical(darken(wood, 0.45), darken(wood, 0.2)),
      fillRule: "evenodd",
    }),
    path(window, { fill: "none", stroke: darken(wood, 0.35), strokeWidth: 22 }),
    path(window, { fill: "none", stroke: lighten(wood, 0.25), strokeWidth: 12 }),
    path(window, { fill: "none", stroke: gilt, strokeWidth: 2 }),
    rect(0, floor, PLACE_WIDTH, height - floor, { fill: vertical(lighten(wood, 0.15), darken(wood, 0.5)) }),
    times(6, (row) =>
      rect(0, floor + (height - floor) * (row / 6) ** 1.5, PLACE_WIDTH, 1.6, { fill: alpha(darken(wood, 0.6), 0.8) }),
    ),
    circle(middle, floor + 20, 220, { fill: halo(palette.orb, 0.3) }),
    [0, PLACE_WIDTH - SHELVES.width].map(shelves),
    [SHELVES.width + 8, PLACE_WIDTH - SHELVES.width - 8].map((x) => lamp(x, 60, 0.8, stuff)),
    rect(SHELVES.width, floor - 5, PLACE_WIDTH - 2 * SHELVES.width, 8, { fill: vertical(stone.base, stone.dark) }),
  ];
};
