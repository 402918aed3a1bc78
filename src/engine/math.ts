export const RADIANS_PER_DEGREE = Math.PI / 180;

/** The value, kept within its limits. Where they cross, `least` holds. */
export const clamp = (value: number, least: number, most: number): number => Math.max(least, Math.min(most, value));
