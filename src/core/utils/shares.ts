/** Tables give chances and bonuses in thousandths. */
export const PER_MILLE = 1000;
export const PER_MILLE_IN_PERCENT = 10;
