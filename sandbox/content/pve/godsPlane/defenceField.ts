import type { XY } from "@/core/utils/GMath";

const SIDE = 1280;
const MIDDLE = SIDE / 2;
/** The heights at which the road runs across, from the lowest. */
const TIERS = [966, 790, 614, 438] as const;
const [LEFT, RIGHT] = [MIDDLE - 236, MIDDLE + 236];
const BEND = 26;
const COLUMNS = [468, 582, 698, 812];
/** How far the saints stand above the road at their feet. */
const ABOVE_ROAD = 73;
const ATHENA = { x: MIDDLE, y: 386 };
const RIFT = { x: 897, y: 966 };

const [first, second, third, last] = TIERS;

/** A turn at one side of the stair, from one tier to the next. */
const turn = (x: number, inwards: number, from: number, to: number): XY[] => [
  { x: x + inwards * BEND, y: from },
  { x, y: from - BEND },
  { x, y: to + BEND },
  { x: x + inwards * BEND, y: to },
];

/** The road from the rift to Athena's feet. */
const paths: XY[] = [
  ...turn(LEFT, 1, first, second),
  ...turn(RIGHT, -1, second, third),
  ...turn(LEFT, 1, third, last),
  { x: MIDDLE, y: last },
  { x: MIDDLE, y: ATHENA.y + 26 },
];

/** Where everybody stands on the map of the defence, and what its painting follows. */
export const DEFENCE_FIELD = {
  side: SIDE,
  middle: MIDDLE,
  tiers: TIERS,
  athena: ATHENA,
  rift: RIFT,
  paths,
  road: `M${[RIFT, ...paths].map(({ x, y }) => `${x} ${y}`).join("L")}`,
  /** By sign. */
  points: Object.fromEntries(
    [first, second, third].flatMap((tier, line) =>
      COLUMNS.map((x, index): [number, XY] => [line * COLUMNS.length + index + 1, { x, y: tier - ABOVE_ROAD }]),
    ),
  ),
};
