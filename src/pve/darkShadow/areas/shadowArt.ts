export const shadowArt = {
  /** The land of an area, with its name. */
  area: (area: number): string => `darkshadowarea_json.dsa_map_${area}_png`,
  /** What the camps have put out. */
  output: "darkshadowarea_json.dsa_output_png",
};
