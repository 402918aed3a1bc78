/** The badges in the upgrade table. */
export const BADGE_TYPE = 166;
