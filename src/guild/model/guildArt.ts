export const guildArt = (name: "arms" | "altar" | "welfare" | "donate"): string => `guild_json.${name}_png`;

/** The picture of a position; a plain member has none. */
export const positionArt = (position: number): string => `familyadmin_json.familyadmin_pd_${position}_png`;
