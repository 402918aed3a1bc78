/*
 * Paints the moonlit pond that serves as the backdrop of the beauties' page. Small helpers build a
 * leaf, a flower and a lantern, and lotusPavilion stacks them from the sky forward to the glints
 * on the water. Later shapes cover earlier ones, so the order of the arguments is part of the
 * picture.
 */
import { alpha, darken, lighten, mix } from "@sandbox/content/art/color";
import { halo, vertical } from "@sandbox/content/art/gradients";
import { glints } from "@sandbox/content/art/ornaments";
import { circle, ellipse, path, rect, times } from "@sandbox/content/art/svg";
import { bothSides, chamber, HEIGHT, MIDDLE, WIDTH } from "../../advance/looks/chambers";

/**
 * Most other tones are mixed from these, so one change spreads: LEAF colours the floating leaves
 * and, mixed with SKY, the far hills too.
 */
const [SKY, GLOW, WATER, WOOD, LEAF, LOTUS] = [0x14284a, 0x5a7ab8, 0x1c3c5c, 0x3a1c24, 0x2a6a5a, 0xffa0c0];

/**
 * Seen at a low angle, a leaf is only 0.3 as high as it is wide. Size 62 gives radii of 62 and
 * 18.6, with a pale vein running from the centre to the right.
 */
const leaf = (x: number, y: number, size: number) => [
  ellipse(x, y, size, size * 0.3, { fill: vertical(lighten(LEAF, 0.2), darken(LEAF, 0.2)) }),
  path(`M${x} ${y}L${x + size} ${y - size * 0.12}`, { fill: "none", stroke: alpha(0xffffff, 0.2), strokeWidth: 1.4 }),
];

/**
 * The outer petals, turned by 60 degrees either way, come first and the upright one last, so it
 * lies on top. A petal is 26 units tall, so size / 26 makes it as tall as asked: 34 gives a scale
 * of about 1.31. The turn is applied before the scale and the shift, and so pivots on the petal's
 * foot.
 */
const lotus = (x: number, y: number, size: number) =>
  [-2, 2, -1, 1, 0].map((turn) =>
    path(`M0 0Q-8-14 0-26Q8-14 0 0Z`, {
      fill: vertical(lighten(LOTUS, 0.45), LOTUS),
      transform: `translate(${x} ${y}) scale(${size / 26}) rotate(${turn * 30})`,
    }),
  );

/** The deck ends above the texts of the page. */
const DECK = 366;

/** A pavilion over a lotus pond, by moonlight. */
export function lotusPavilion() {
  // Mirrored around MIDDLE, with the ridge at 28 and the eaves at 150. The golden trim below
  // repeats the eave points by hand, so move both together.
  const roof = `M${MIDDLE - 250} 150Q${MIDDLE - 140} 138 ${MIDDLE - 60} 66L${MIDDLE} 28L${MIDDLE + 60} 66Q${MIDDLE + 140} 138 ${MIDDLE + 250} 150Q${MIDDLE + 120} 164 ${MIDDLE} 162Q${MIDDLE - 120} 164 ${MIDDLE - 250} 150Z`;
  // The cord ends at 192, just inside the top of the lantern at 191, so no gap shows between them.
  const lantern = (x: number) => [
    path(`M${x} 158V192`, { fill: "none", stroke: darken(WOOD, 0.2), strokeWidth: 2 }),
    circle(x, 210, 62, { fill: halo(0xffb878, 0.6) }),
    ellipse(x, 210, 16, 19, { fill: vertical(0xffe8b0, 0xff9a6a, 0xc8483a) }),
  ];
  // The hills are ellipses centred on the waterline at 400, and the water painted after them hides
  // their lower halves. The pillars end exactly at DECK, as their height is DECK - 152, or 214.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(SKY, [0.5, GLOW], [0.56, mix(GLOW, WATER, 0.5)], darken(WATER, 0.45)) }),
    circle(MIDDLE + 4, 250, 104, { fill: 0xf4f6ff }),
    circle(MIDDLE + 4, 250, 236, { fill: halo(0xcfe0ff, 0.7) }),
    times(6, (index) =>
      ellipse(index * 110, 400, 110, 46 + 16 * Math.sin(index * 2.2), { fill: alpha(mix(LEAF, SKY, 0.55), 0.8) }),
    ),
    rect(0, 400, WIDTH, HEIGHT - 400, { fill: vertical(mix(WATER, GLOW, 0.35), darken(WATER, 0.4)) }),
    times(9, (index) =>
      rect(MIDDLE - 60 + 14 * Math.sin(index * 2), 408 + index * 15, 120 - index * 9, 3, {
        fill: alpha(0xf4f6ff, 0.34),
        rx: 1.5,
      }),
    ),
    path(roof, { fill: vertical(0x5a2c40, WOOD) }),
    path(`M${MIDDLE - 250} 150Q${MIDDLE} 176 ${MIDDLE + 250} 150`, { fill: "none", stroke: 0xd8a04c, strokeWidth: 3 }),
    bothSides(
      rect(62, 152, 17, DECK - 152, { fill: vertical(0x8a3038, darken(WOOD, 0.2)) }),
      lantern(128),
      rect(0, DECK - 42, 168, 6, { fill: 0x8a3038 }),
      times(8, (index) => rect(6 + index * 21, DECK - 38, 4, 32, { fill: darken(0x8a3038, 0.25) })),
      rect(0, DECK - 10, 168, 8, { fill: 0x8a3038 }),
    ),
    leaf(90, 520, 62),
    leaf(430, 508, 70),
    leaf(270, 560, 58),
    lotus(118, 508, 34),
    lotus(408, 494, 40),
    lotus(286, 548, 28),
    glints(WIDTH, 460, 22, 0xe6f0ff, "pond"),
  );
}
