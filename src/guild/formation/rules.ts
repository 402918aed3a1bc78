/** How much harder a fighter strikes for each foe that he has felled without falling. */
export const STREAK_PERCENT = 10;
