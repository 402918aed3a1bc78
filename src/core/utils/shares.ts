/** Tables give chances and bonuses in thousandths. */
export const PER_MILLE = 1000;
export const PER_MILLE_IN_PERCENT = 10;

/** @param rate The bonus, in per mille. */
export const raisedBy = (rate: number, amount: number): number => Math.floor((amount * (PER_MILLE + rate)) / PER_MILLE);
