/*
 * Paints the temple scene in layers from back to front: a dimmed forest, a warm glow, the roof,
 * pillars, lanterns, the stone floor and glints of light. Small helpers draw the roof and a
 * lantern at a given position. The order matters, as the floor is laid over the feet of the
 * pillars, which reach down to 456.
 */
import { halo, metal, vertical } from "../../art/gradients";
import { glints } from "../../art/ornaments";
import { atResolution, picture, place } from "../../art/picture";
import { backdrop } from "../../art/recipes/backdrop";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";

/**
 * The shapes use fixed coordinates, such as 270 for the middle and 378 for half the height, so a
 * new size means moving them too.
 */
const SIZE = { width: 540, height: 756 } as const;
const [WOOD, LACQUER] = [0x2a1410, 0x7c2a20];

/** An eave with its upturned ends. */
const roof = (y: number, width: number): Markup => {
  // Centred on 270. A width of 470 gives 35 and 505, and the tips reach 22 further, to 13 and 527;
  // beyond a width of 496 they would leave the picture.
  const [left, right] = [270 - width / 2, 270 + width / 2];
  return [
    path(
      `M${left - 22} ${y - 16}Q${left + 20} ${y + 4} ${left + 60} ${y - 34}H${right - 60}Q${right - 20} ${y + 4} ${right + 22} ${y - 16}Q${right} ${y + 26} ${right - 30} ${y + 26}H${left + 30}Q${left} ${y + 26} ${left - 22} ${y - 16}Z`,
      {
        fill: vertical(0x2f6a5c, 0x123a34),
      },
    ),
    rect(left + 24, y + 22, width - 48, 6, { fill: metal("gold") }),
  ];
};

/**
 * The cord starts at 96, the lower edge of the roof drawn at 70.
 */
const lantern = (x: number): Markup => [
  path(`M${x} 96V128`, { stroke: 0xd8b060, strokeWidth: 2 }),
  circle(x, 150, 46, { fill: halo(0xff9a4a, 0.7) }),
  ellipse(x, 150, 20, 24, { fill: vertical(0xff7a4a, 0xb02818), stroke: 0xf5c65a, strokeWidth: 2 }),
];

/** The land god's temple in the hills: pillars, lanterns, and a stone floor for the offerings. */
export const temple = atResolution(
  picture(SIZE.width, SIZE.height, () => [
    place(backdrop("forest", { ...SIZE, seed: "land god", pagoda: false, orb: false, dim: 0.35 }), 270, 378),
    circle(270, 290, 260, { fill: halo(0xffd890, 0.4) }),
    roof(70, 470),
    [52, 466].map((x) => rect(x, 96, 22, 360, { fill: vertical(LACQUER, [0.7, LACQUER], WOOD) })),
    [122, 418].map(lantern),
    path("M0 450Q270 400 540 450V756H0Z", { fill: vertical(0x3c4a40, [0.35, 0x1c2a26], 0x0d1816) }),
    times(5, (line) =>
      path(`M0 ${486 + line * 56}Q270 ${440 + line * 60} 540 ${486 + line * 56}`, {
        fill: "none",
        stroke: 0x5a7264,
        strokeWidth: 1.4,
        opacity: 0.5,
      }),
    ),
    group({}, glints(SIZE.width, 420, 26, 0xffe6a0, "temple")),
  ]),
  1,
);
