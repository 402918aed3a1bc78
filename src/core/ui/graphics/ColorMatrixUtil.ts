/** Colour matrices are four rows (red, green, blue, alpha) of four factors and an offset of 0 to 255. */
export const ColorMatrixUtil = {
  initMatrix: [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0] as readonly number[],
  nullMatrix: new Array<number>(20).fill(0) as readonly number[],

  /** The identity, with its first values replaced by the given ones. */
  format(values: readonly number[] = []): number[] {
    return ColorMatrixUtil.initMatrix.map((fallback, index) => values[index] ?? fallback);
  },

  /** What must be added to `from` to get `to`. */
  differ(from?: readonly number[], to?: readonly number[]): number[] {
    const start = ColorMatrixUtil.format(from);
    return ColorMatrixUtil.format(to).map((value, index) => value - (start[index] ?? 0));
  },
};
