/** The bit of the bar with the player's skills, for the maps on which others fight. */
export const SKILL_BARS = 65_536;
