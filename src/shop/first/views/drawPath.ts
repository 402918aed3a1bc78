/** The cells of the grid in the order in which the light passes them: round the edge, then round the middle. */
const ROUND = [0, 1, 2, 3, 7, 11, 15, 14, 13, 12, 8, 4, 5, 6, 10, 9];

/** The frames that the light rests on each of its last cells, the very last first. */
const SLOWDOWN = [26, 20, 15, 11, 8, 6, 5, 4, 3];
const FASTEST = 2;

/** One full round, and on to the cell that was drawn. */
export const drawPath = (cell: number): number[] => [...ROUND, ...ROUND.slice(0, ROUND.indexOf(cell) + 1)];

export const framesOnCell = (cellsLeft: number): number => SLOWDOWN[cellsLeft] ?? FASTEST;
