/** A picture of the dungeon's banners: their grounds, the words around a number, and its digits. */
export const copyArt = (name: "scene" | "bg" | "big" | "lead" | "trail" | `num_${number}`): string =>
  `teamcopy_json.teamcopy_pass_${name}_png`;
