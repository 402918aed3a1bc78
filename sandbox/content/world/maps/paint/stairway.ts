/*
 * Paints one storey of a stair whose picture can be stacked on itself without a visible seam. Sky,
 * clouds, peaks, flight, landing and rim ornaments are laid down in that order, each over the
 * last. Whatever may cross the upper or lower edge is repeated one height above and below, and the
 * flight repeats at a step that divides the height. The landing borrows its floor from the terrace
 * and shrinks it to fit.
 */
import { alpha, darken, mix, type Shades } from "../../../art/color";
import { horizontal, vertical } from "../../../art/gradients";
import { atResolution, type Picture, picture } from "../../../art/picture";
import { ellipse, group, type Markup, path, polar, rect, times } from "../../../art/svg";
import { type Curve, Loop, level, type Motif, type Placed } from "./brush";
import { cloud, crag } from "./distance";
import { gate, stoneLantern } from "./landmarks";
import { terraceFloor } from "./terrace";

/** The height of one storey, and the centre and radius of its landing. */
export const STAIRWAY = { width: 1024, height: 1024, x: 512, y: 640, radius: 330 };
const SQUASH = 0.56;
const WALL = 44;
/**
 * Must divide the height, and so must four times this value: 1024 / 32 gives 32 steps and 1024 /
 * 128 gives 8 posts. Otherwise the pattern breaks where two storeys meet.
 */
const STEP = 32;
const HALF_WIDTH = 170;

export interface StairwayStyle {
  air: { deep: number; pale: number };
  stone: Shades;
  rock: number;
  tiles: number;
}

/** A stair through the clouds with a landing on each storey. The picture's lower edge meets its upper one. */
export function paintStairway({ air, stone, rock, tiles }: StairwayStyle): Picture {
  const { width, height, x, y, radius } = STAIRWAY;
  const loop = new Loop(width, "stairway");
  const billow = cloud(0xffffff, mix(air.pale, air.deep, 0.4));
  /** What leaves at the bottom comes in at the top. */
  const endless = (things: Placed[]): Placed[] =>
    things.flatMap((thing) => [-height, 0, height].map((storey) => ({ ...thing, y: thing.y + storey })));
  // Copies are made after scattering, so they share one position and size. A cloud put at y = 1040
  // lies below the edge, and its copy at 1040 - 1024 = 16 shows the same cloud at the top.
  const drift = (count: number, top: Curve, sizes: [number, number]) =>
    loop.paint(endless(loop.scatter(count, top, level(height), billow, sizes)));
  // Finds the spot on a true circle 20 inside the edge, then squashes just the vertical part, so
  // things stand on the ellipse: 310 along becomes 173.6.
  const onRim = (degrees: number, motif: Motif, scale = 1) => {
    const [across, along] = polar(0, 0, radius - 20, degrees);
    return loop.put(x + across, y + along * SQUASH, motif, scale);
  };
  // The two clouds are painted after the crag so that they hide its foot.
  const peak = (left: number, foot: number, scale: number) => [
    loop.paint(endless([loop.put(left, foot, crag(250, { rock, mist: air.pale }), scale)])),
    loop.paint(endless([-70, 60].map((aside) => loop.put(left + aside, foot + 24, billow, 1.2 * scale)))),
  ];
  const drawing = picture(
    width,
    height,
    rect(0, 0, width, height, { fill: vertical(air.pale, [0.35, air.deep], [0.7, air.deep], air.pale) }),
    drift(9, level(0), [0.5, 0.9]),
    peak(70, 330, 1),
    peak(960, 900, 0.85),
    drift(8, level(0), [0.9, 1.4]),
    steps(stone),
    loop.paint(endless([330, 700].map((left, index) => loop.put(left, 1010 + 30 * index, billow, 0.9)))),
    [WALL, WALL / 2].map((down) =>
      ellipse(x, y + down, radius + down / 4, radius * SQUASH, {
        fill: darken(stone.dark, down / 200),
        stroke: stone.base,
        strokeWidth: 2,
      }),
    ),
    group(
      { transform: `translate(${x} ${y}) scale(${radius / 470} ${(SQUASH * radius) / 470})` },
      terraceFloor(stone, 470),
    ),
    loop.paint(
      onRim(0, gate(tiles, stone), 1.35),
      [-125, -90, -58, 58, 90, 125].map((degrees) => onRim(degrees, stoneLantern(stone), 1.1)),
    ),
  );
  return atResolution(drawing, 1.25);
}

/** The flight that joins the storeys, between two balustrades. */
function steps(stone: Shades): Markup {
  // Each step is a light line at its top and a dark strip in its last 9 units. Posts stand at 64,
  // 192 and so on to 960 and rise 46, so the first begins at 18 and none is cut by the seam.
  const { height, x } = STAIRWAY;
  const shade = horizontal(stone.dark, [0.2, stone.base], [0.5, stone.light], [0.8, stone.base], stone.dark);
  return [
    rect(x - HALF_WIDTH, 0, 2 * HALF_WIDTH, height, { fill: shade }),
    times(height / STEP, (index) => [
      rect(x - HALF_WIDTH, index * STEP + STEP - 9, 2 * HALF_WIDTH, 9, { fill: alpha(darken(stone.dark, 0.25), 0.7) }),
      rect(x - HALF_WIDTH, index * STEP, 2 * HALF_WIDTH, 2.5, { fill: alpha(0xffffff, 0.55) }),
    ]),
    [-1, 1].map((side) => [
      rect(x + side * HALF_WIDTH - 11, 0, 22, height, { fill: horizontal(stone.dark, stone.light, stone.base) }),
      times(height / (4 * STEP), (index) =>
        path(`M-15 0V-34L0-46L15-34V0Z`, {
          fill: horizontal(stone.base, stone.light, stone.dark),
          stroke: alpha(stone.dark, 0.7),
          strokeWidth: 1.5,
          transform: `translate(${x + side * HALF_WIDTH} ${index * 4 * STEP + 2 * STEP})`,
        }),
      ),
    ]),
  ];
}
