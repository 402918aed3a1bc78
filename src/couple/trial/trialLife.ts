const FULL = 100;

/** The life that a boss has left, in per cent. One that nobody has seen yet is unhurt. */
export const lifePercent = (hp: number, full: number): number => (full > 0 ? (hp / full) * FULL : FULL);
