/*
 * Paints the war map's ground as one layered picture: sea and clouds, then a jade causeway with
 * its paving, inlay and seal, then upright things, and last some clouds over the foot. Towers and
 * birth points come from the battlefield's own constants, so the rings follow them when they move.
 * Flat parts are returned as markup, while poles, posts, trees and lanterns are motifs placed
 * through one shared Loop.
 */
import { BIRTHS, Camp, FIELD, TOWERS } from "@/pvp/skyPalace/war/battlefield";
import { alpha, darken, lighten, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { atResolution, type Picture, picture } from "../../../art/picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../../art/svg";
import { at, Loop, level, type Motif } from "../../../world/maps/paint/brush";
import { cloud } from "../../../world/maps/paint/distance";
import { gate, stoneLantern } from "../../../world/maps/paint/landmarks";
import { broadTree, groundShadow } from "../../../world/maps/paint/plants";
import { terraceFloor } from "../../../world/maps/paint/terrace";

const JADE = { light: 0xfbfaf2, base: 0xd5dde6, dark: 0x8fa3bd };
const SEA = { deep: 0x5f8fd6, pale: 0xdcecff };
const INLAY = 0xe2b456;
const SIDES = { [Camp.Red]: 0xd8483c, [Camp.Blue]: 0x3f7fe0 };
/** The paved way between the clouds. */
const EDGE = { left: 92, right: FIELD.width - 92, top: 250, bottom: FIELD.height - 110 };
const SLAB = { width: 84, height: 56 };
/**
 * The causeway's centre, not the map's: the margin is 250 above and 110 below, so y is half the
 * map's height plus 70. The camps' colours divide here.
 */
const MIDDLE = { x: FIELD.width / 2, y: (EDGE.top + EDGE.bottom) / 2 };

const billow = cloud(WHITE, 0xc4d6f2);

/** A banner pole of a camp, about 130 high. */
const pole =
  (color: number): Motif =>
  () => [
    groundShadow(18, 0.35),
    rect(-2.5, -130, 5, 130, { fill: horizontal(darken(INLAY, 0.3), lighten(INLAY, 0.3)) }),
    path("M3-126H40V-52L31-60L22-50L13-60L3-52Z", { fill: vertical(lighten(color, 0.15), darken(color, 0.2)) }),
    path("M3-126H40V-120H3Z", { fill: INLAY }),
    circle(21, -92, 9, { fill: "none", stroke: INLAY, strokeWidth: 2.4 }),
    circle(0, -133, 5, { fill: INLAY }),
  ];

const railPost: Motif = () => [
  rect(-9, -34, 18, 38, { rx: 3, fill: horizontal(JADE.dark, JADE.light, JADE.base) }),
  circle(0, -38, 8, { fill: vertical(WHITE, JADE.dark) }),
];

function paving(): Markup {
  const { left, right, top, bottom } = EDGE;
  const rows = Math.ceil((bottom - top) / SLAB.height);
  const joints = times(rows, (row) => {
    const y = top + row * SLAB.height;
    // Odd rows move by half a slab, 42, so that upright joints don't line up from one course to
    // the next.
    const shift = row % 2 ? SLAB.width / 2 : 0;
    const uprights = times(Math.ceil((right - left) / SLAB.width), (column) => {
      const x = left + shift + column * SLAB.width;
      // In even rows column 0 falls on the left edge and is dropped; in odd rows the shift can
      // push the last column past the right edge.
      return x > left && x < right ? `M${x} ${y}v${SLAB.height}` : "";
    });
    return `M${left} ${y}H${right}${uprights.join("")}`;
  });
  // The whole grid is one path because its stroke is translucent: separate paths would darken the
  // spots where joints meet.
  return path(joints.join(""), { fill: "none", stroke: alpha(JADE.dark, 0.4), strokeWidth: 2 });
}

/** A round of the camp's colour under a tower or a birth point. */
function ring({ x, y }: { x: number; y: number }, radius: number, color: number): Markup {
  // The squash to 0.56 lays the circles flat on the ground. It acts before the translation, so the
  // centre still lands on x, y. The eight marks point outwards, their tips 26 inside the radius:
  // at 102 for a main tower's 128.
  return group({ transform: `translate(${x} ${y}) scale(1 0.56)` }, [
    circle(0, 0, radius, { fill: alpha(color, 0.2), stroke: INLAY, strokeWidth: 5 }),
    circle(0, 0, radius - 16, { fill: "none", stroke: alpha(color, 0.75), strokeWidth: 6 }),
    times(8, (index) =>
      path(`M0 ${26 - radius}l8 15h-16Z`, { fill: alpha(color, 0.85), transform: `rotate(${index * 45})` }),
    ),
  ]);
}

/** A causeway of jade over the clouds: the red camp below, the blue one above, and the great seal between them. */
export function paintField(): Picture {
  const { width, height } = FIELD;
  const { left, right, top, bottom } = EDGE;
  const loop = new Loop(width, "skyWar");
  const border = (x: number) =>
    times(Math.floor((bottom - top) / 96), (index) => loop.put(x, top + 60 + index * 96, railPost));
  const [red, blue] = [SIDES[Camp.Red], SIDES[Camp.Blue]] as [number, number];
  // y grows downwards, so the lower half is red; a point exactly on the middle line counts as
  // blue.
  const colorAt = (y: number) => (y > MIDDLE.y ? red : blue);
  // The cloth hangs to the right of its pole, up to 40 from the foot, so the right-hand poles
  // stand 62 inside the edge against 26 on the left. That keeps the banners over the paving.
  const poles = [330, 560, 800, 1060, 1330, 1590, 1830, 2080].flatMap((y) =>
    [left + 26, right - 62].map((x) => loop.put(x, y, pole(colorAt(y)))),
  );
  // Later shapes cover earlier ones, so the order here is the depth. The two slabs have the same
  // size, and the darker one lies 30 lower, which shows as the causeway's thickness. The first
  // clouds go beneath the slabs, the last ones over the bottom edge.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(SEA.deep, [0.16, SEA.pale], [0.86, SEA.pale], SEA.deep) }),
    loop.paint(loop.scatter(46, level(60), level(height), billow, [0.7, 1.5])),
    rect(left - 14, top + 20, right - left + 28, bottom - top + 26, { rx: 26, fill: darken(JADE.dark, 0.25) }),
    rect(left - 14, top - 10, right - left + 28, bottom - top + 26, { rx: 26, fill: JADE.dark }),
    rect(left, top, right - left, bottom - top, {
      rx: 16,
      fill: vertical(
        [0, lighten(blue, 0.62)],
        [0.3, JADE.base],
        [0.5, JADE.light],
        [0.7, JADE.base],
        [1, lighten(red, 0.62)],
      ),
    }),
    paving(),
    [left + 14, right - 20].map((x) => rect(x, top + 12, 6, bottom - top - 24, { fill: alpha(INLAY, 0.85) })),
    [top + 12, bottom - 18].map((y) => rect(left + 14, y, right - left - 28, 6, { fill: alpha(INLAY, 0.85) })),
    group({ transform: `translate(${MIDDLE.x} ${MIDDLE.y}) scale(0.7 0.4)` }, terraceFloor(JADE, 400)),
    TOWERS.map((tower) => ring(tower, tower.isMain ? 128 : 104, colorAt(tower.y))),
    [Camp.Red, Camp.Blue].map((camp) => ring(BIRTHS[camp] ?? MIDDLE, 92, SIDES[camp] ?? red)),
    ellipse(MIDDLE.x, MIDDLE.y, 330, 150, { fill: halo(0xfff0b4, 0.4) }),
    loop.paint(
      border(left),
      border(right),
      poles,
      loop.put(MIDDLE.x, top + 40, gate(0x3f6fc0, JADE), 1.5),
      [left + 60, right - 60].map((x) =>
        loop.put(x, top + 66, broadTree({ light: WHITE, base: 0xa8c8ff, dark: 0x5c84d0 }, 0x6c7c9c)),
      ),
      [left + 58, right - 58].map((x) =>
        loop.put(x, bottom - 14, broadTree({ light: 0xffe0d0, base: 0xf08a78, dark: 0xb84848 }, 0x7c5c5c)),
      ),
      [700, 1010, 1270, 1480, 1750].flatMap((y) =>
        [left + 40, right - 40].map((x) => loop.put(x, y, stoneLantern(JADE))),
      ),
    ),
    loop.paint(loop.scatter(9, level(bottom + 60), level(height + 40), billow, [1.2, 1.8])),
    at(0, 0, 1, []),
  ]);
  return atResolution(drawing, 1);
}
