/** The eight signs as they stand round heaven, clockwise from the top. Their lines, from the rim, are whole or broken. */
export const TRIGRAMS: readonly (readonly [name: string, lines: readonly boolean[]])[] = [
  ["乾", [true, true, true]],
  ["巽", [true, true, false]],
  ["坎", [false, true, false]],
  ["艮", [true, false, false]],
  ["坤", [false, false, false]],
  ["震", [false, false, true]],
  ["离", [true, false, true]],
  ["兑", [false, true, true]],
];
