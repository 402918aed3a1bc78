/** The banner of a squad. */
export const squadBadge = (squad: number): string => `familywar_json.fw_team_${squad}_png`;
