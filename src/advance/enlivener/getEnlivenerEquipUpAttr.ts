/** One attribute of an equipment piece at a star. Each star adds a little more than the last. */
export const getEnlivenerEquipUpAttr = (value: number, star: number): number =>
  Math.round(value * star * (1 + 0.1 * Math.max(0, star - 1)));
