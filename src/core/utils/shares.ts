/** A whole, in percent. */
export const PERCENT = 100;

/** Tables give chances and bonuses in thousandths. */
export const PER_MILLE = 1000;
export const PER_MILLE_IN_PERCENT = 10;

/** How many percent of a whole a part is; 0 where there is no whole. */
export const inPercent = (part: number, whole: number): number => (whole > 0 ? (PERCENT * part) / whole : 0);

/** @param rate The bonus, in per mille. */
export const raisedBy = (rate: number, amount: number): number => Math.floor((amount * (PER_MILLE + rate)) / PER_MILLE);
