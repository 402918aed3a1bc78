// Pure: the content build draws the road by it.

export const ROAD = { width: 540, height: 740 } as const;
/** At the road's end, on the lotus of the enlightened. */
export const GOAL = { x: 270, y: 146, size: 280 } as const;

const FIRST = { x: 96, y: 626 };
const TURN = 3;
const PITCH = { x: 174, y: 133 };
/** The middle of each stretch lies a little lower. */
const SAG = 14;

/** Where the lotus of a reward lies. The road winds upwards, three steps at a time. */
export function stepPlace(index: number): { x: number; y: number } {
  const stretch = Math.floor(index / TURN);
  const along = index % TURN;
  const column = stretch % 2 === 0 ? along : TURN - 1 - along;
  return { x: FIRST.x + column * PITCH.x, y: FIRST.y - stretch * PITCH.y + (column === 1 ? SAG : 0) };
}

export const roadArt = (frame: string): string => `chengfo_json.chengfo_${frame}_png`;
