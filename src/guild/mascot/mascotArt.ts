/**
 * Builds the image name of a button: "rank" gives `guild_json.mascot_rank_png`.
 */
export const mascotArt = (name: "rank" | "rewards" | "battle"): string => `guild_json.mascot_${name}_png`;
