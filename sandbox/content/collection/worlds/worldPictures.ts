/*
 * Draws the sword lines, stars, lamps and backgrounds of the worlds as vector pictures. The scenes
 * build on the shared helpers for sky and islands and on the chamber frame, which takes its layers
 * as a list. SVG paints in order, so in each list what comes later covers what came before, and
 * moving a layer changes what is hidden. Sizes hang on WIDTH, MIDDLE, FLOOR and HEIGHT, though
 * many positions are fixed numbers.
 */
import { POINT_PLACES, SWORD_CANVAS } from "@/collection/worlds/worldArt";
import { chamber, FLOOR, HEIGHT, MIDDLE, WIDTH } from "../../advance/looks/chambers";
import { alpha, darken, lighten, mix, shades, type Tone, WHITE } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, horizontal, metal, vertical } from "../../art/gradients";
import { glints, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { mist, pagoda, peak, pine, range } from "../../art/scenery";
import { circle, ellipse, group, type Markup, path, polygon, rect, times } from "../../art/svg";

/** The line along which a sword's points lie. */
export function swordLine(world: number, tone: Tone): Picture {
  const { light, base } = shades(tone);
  // A world without places gets an empty list, hence a path with no segments and no halos.
  const places = POINT_PLACES[world] ?? [];
  // Places 10,20 and 30,40 give M10 20L30 40: one move, then a line to each further point.
  const line = `M${places.map((place) => place.join(" ")).join("L")}`;
  // The halos come after the line and so lie over it. With a radius of 40 they reach 15 beyond a
  // star of radius 25 centred on the same place.
  return picture(SWORD_CANVAS.width, SWORD_CANVAS.height, () => [
    glow(base, 8, path(line, { fill: "none", stroke: alpha(light, 0.85), strokeWidth: 3, strokeLinejoin: "round" })),
    places.map(([x, y]) => circle(x, y, 40, { fill: halo(base, 0.6) })),
  ]);
}

/** A star of a sword's line. */
export function swordPoint(isLit: boolean): Picture {
  // Both states share size and circles and differ only in paint, so one can replace the other
  // without a shift.
  return picture(50, 50, () => [
    circle(25, 25, 25, { fill: isLit ? halo(0xffd870, 0.9) : halo(0x050a12, 0.95) }),
    circle(25, 25, 15, {
      fill: isLit ? vertical(0xfffbe0, 0xf6b73c) : 0x39485a,
      stroke: metal(isLit ? "gold" : "silver"),
      strokeWidth: 2.5,
    }),
    circle(25, 25, 6, { fill: isLit ? WHITE : 0x20303e }),
  ]);
}

export function lamp(isLit: boolean): Picture {
  // Unlit, the first entry is false and adds no glow. The flame mirrors itself about x = 17: T
  // reflects the control point 21,29 to 13,29, and 24 and 27 on the right answer to 10 and 7 on
  // the left.
  return picture(34, 34, () => [
    isLit && circle(17, 17, 17, { fill: halo(0xff8a3a, 0.9) }),
    path("M17 4Q27 14 24 22Q21 29 17 29T10 22Q7 14 17 4Z", { fill: isLit ? vertical(0xfff2a8, 0xff7a2a) : 0x465266 }),
  ]);
}

/**
 * The bottom colour is reached at 62% of the height; below that it darkens towards the lower edge.
 */
const sky = (top: number, bottom: number): Markup =>
  rect(0, 0, WIDTH, HEIGHT, { fill: vertical(top, [0.62, bottom], darken(bottom, 0.6)) });

/** An island that floats in the air, with something on it. */
function island(x: number, y: number, size: number, stone: number, ...onIt: Markup[]): Markup {
  // The origin is the middle of the turf, and x and y are not scaled. At size 0.62 the 184 units
  // of width become about 114. What stands on the island is painted first, so the turf covers its
  // feet; that is why pagoda and pines are set slightly below zero level, at y = 2.
  return group(
    { transform: `translate(${x} ${y}) scale(${size})` },
    onIt,
    path("M-92 0Q-60 20-40 46Q-18 66-6 104Q14 68 34 50Q62 24 92 0Z", {
      fill: horizontal(lighten(stone, 0.15), stone, darken(stone, 0.45)),
    }),
    ellipse(0, 0, 92, 15, { fill: mix(stone, 0x6fd8a0, 0.45) }),
  );
}

/** Islands about a sun of jade, where even gods are judged. */
function godSlayers(): Picture {
  const [light, stone] = [0xa8ffd8, 0x2f6a62];
  // Rays and halo lie behind the rings. The outer ring is dashed 3 on and 20 off, about forty
  // marks round a radius of 146. The large island comes after the small ones and, at size 2.3, is
  // some 423 wide.
  return chamber(
    sky(0x07242e, 0x2a8a80),
    rays(MIDDLE, 250, 460, light, 26),
    circle(MIDDLE, 250, 250, { fill: halo(light, 0.8) }),
    circle(MIDDLE, 250, 128, { fill: "none", stroke: alpha(light, 0.7), strokeWidth: 3 }),
    circle(MIDDLE, 250, 146, { fill: "none", stroke: alpha(light, 0.35), strokeWidth: 8, strokeDasharray: "3 20" }),
    mist(WIDTH, 400, 110, lighten(stone, 0.4), "slayers"),
    island(82, 210, 0.62, stone, pagoda(0, 2, 92, darken(stone, 0.4))),
    island(466, 290, 0.72, stone, pine(-24, 2, 80, darken(stone, 0.45)), pine(26, 2, 58, darken(stone, 0.35))),
    island(MIDDLE, FLOOR + 6, 2.3, darken(stone, 0.2)),
    glints(WIDTH, FLOOR, 28, light, "slayers"),
  );
}

/** A field of banners under a red sky. */
function battlefield(): Picture {
  const [light, earth] = [0xffb070, 0x5a2a26];
  // Draws pole, cloth and gilded tip with x at the middle of the pole and base at its foot. The
  // cloth grows with the height, reaching 72 to the right at height 200, while the tip stays 16
  // tall.
  const banner = (x: number, base: number, height: number, nearness: number) => {
    // The far row passes 0.35 and the front one 0.9, which sets them apart in colour.
    const cloth = mix(0x4a1a22, 0xd8402c, nearness);
    return [
      rect(x - 2, base - height, 4, height, { fill: darken(earth, 0.4) }),
      path(
        `M${x + 2} ${base - height + 6}Q${x + height * 0.2} ${base - height - 4} ${x + height * 0.36} ${base - height + 10}V${base - height * 0.5}Q${x + height * 0.2} ${base - height * 0.6} ${x + 2} ${base - height * 0.48}Z`,
        { fill: horizontal(lighten(cloth, 0.15), darken(cloth, 0.35)) },
      ),
      polygon(
        [
          [x - 5, base - height],
          [x, base - height - 16],
          [x + 5, base - height],
        ],
        { fill: metal("gold") },
      ),
    ];
  };
  // The far banners run from 200 high at the sides to 96 in the middle, as 96 + 26 × |index - 4|,
  // which leaves the sun open. Their feet at FLOOR - 24 vanish under the ground painted next,
  // whose top lies between FLOOR - 30 and FLOOR - 48. The four in front come after the ground; the
  // outer two are 250 high, the inner two 200.
  return chamber(
    sky(0x2a0c1c, 0xb8442c),
    circle(MIDDLE, 300, 290, { fill: halo(light, 0.9) }),
    circle(MIDDLE, 300, 92, { fill: vertical(0xffe8b0, 0xff7a3c) }),
    range(WIDTH, FLOOR - 40, 170, { color: 0x5c2230, seed: "war", mist: 0xc85a38 }),
    times(9, (index) => banner(18 + index * 62, FLOOR - 24, 96 + 26 * Math.abs(index - 4), 0.35)),
    path(`M0 ${FLOOR - 30}Q${MIDDLE} ${FLOOR - 66} ${WIDTH} ${FLOOR - 30}V${HEIGHT}H0Z`, {
      fill: vertical(earth, darken(earth, 0.6)),
    }),
    [26, 92, 404, 470].map((x, index) => banner(x, FLOOR + 40, index % 3 ? 200 : 250, 0.9)),
    glints(WIDTH, FLOOR, 22, light, "war"),
  );
}

/** A mountain of flowers and fruit, with the pillar that holds the sea. */
/** Water that widens as it falls, in streaks. */
const waterfall = (x: number, y: number, height: number) => [
  path(`M${x - 7} ${y}h14l15 ${height}h-44Z`, {
    fill: vertical(alpha(WHITE, 0.2), [0.08, WHITE], 0xb4e4f4, alpha(WHITE, 0.7)),
  }),
  times(4, (index) =>
    path(`M${x - 4 + index * 3} ${y + 20 + 26 * (index % 2)}L${x - 14 + index * 9} ${y + height - 30}`, {
      fill: "none",
      stroke: 0x6cb8dc,
      strokeWidth: 2,
      strokeOpacity: 0.6,
    }),
  ),
];

function monkeyMountain(): Picture {
  const [light, rock, leaf] = [0xffe28a, 0x5c7a4a, 0xf48ab0];
  // The sines scatter nine blossoms without chance, so a tree looks the same each time. For size
  // 110 they have a radius of 27.5 and stray up to 55 sideways. Their tint cycles through three
  // steps of white.
  const tree = (x: number, y: number, size: number) => [
    path(`M${x} ${y}Q${x - 6} ${y - size * 0.5} ${x + 4} ${y - size}`, {
      fill: "none",
      stroke: 0x5a3a2a,
      strokeWidth: size * 0.09,
    }),
    times(9, (index) =>
      circle(x + size * 0.5 * Math.sin(index * 2.4), y - size - size * 0.26 * Math.cos(index * 1.7), size * 0.25, {
        fill: mix(leaf, WHITE, (index % 3) * 0.2),
        opacity: 0.9,
      }),
    ),
  ];
  // The water follows the peaks and so runs over the left one; its height, FLOOR - 190, ends it
  // exactly at the floor. The bands jut out 7 on either side of the pillar. The ground then hides
  // the feet of pillar and water, and the trees stand in front of it.
  return chamber(
    sky(0x3a88b8, 0xf8d8a0),
    circle(400, 110, 190, { fill: halo(light, 0.9) }),
    range(WIDTH, 380, 210, { color: 0x6c9c98, seed: "fruit", mist: 0xf0dcb8 }),
    peak(120, FLOOR, 300, 400, { color: rock, seed: "left", mist: 0xd8d8a0 }),
    peak(440, FLOOR, 280, 340, { color: rock, seed: "right", mist: 0xd8d8a0 }),
    waterfall(108, 190, FLOOR - 190),
    rect(MIDDLE - 17, 0, 34, FLOOR, { fill: horizontal(0xfff0a8, 0xe8a428, 0x9a5a14) }),
    rect(MIDDLE - 24, 70, 48, 26, { fill: horizontal(0xff9a6a, 0xd03a2a, 0x7a1a18), rx: 4 }),
    rect(MIDDLE - 24, 400, 48, 26, { fill: horizontal(0xff9a6a, 0xd03a2a, 0x7a1a18), rx: 4 }),
    mist(WIDTH, FLOOR - 50, 80, 0xfff4dc, "fruit"),
    path(`M0 ${FLOOR - 10}Q${MIDDLE} ${FLOOR - 50} ${WIDTH} ${FLOOR - 10}V${HEIGHT}H0Z`, {
      fill: vertical(0x7aa050, 0x24401e),
    }),
    tree(54, FLOOR + 30, 110),
    tree(488, FLOOR + 24, 126),
    glints(WIDTH, FLOOR, 20, light, "fruit"),
  );
}

/**
 * Holds the functions, not their pictures, so nothing is drawn until a scene is called. The keys
 * are world types and come back as strings from Object.entries.
 */
export const worldScenes = { 277: godSlayers, 284: battlefield, 291: monkeyMountain };
