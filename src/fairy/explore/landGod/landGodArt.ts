import { iconPath } from "@/core/resources/iconPath";

export const landGodArt = {
  /** A land god at full length, and his head, by his icon. */
  figure: iconPath("landgod/figure"),
  head: iconPath("landgod/head"),
  frame: (name: string): string => `landgod_json.landgod_${name}_png`,
};

export const FIGURE_SIZE = 300;
