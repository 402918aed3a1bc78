/**
 * Builds the resource names of rune pictures from a short name: "add" gives
 * "rune_json.rune_add_png".
 */
export const runePicture = (name: string): string => `rune_json.rune_${name}_png`;

export const UP_ARROW = "core_json.core_attr_up_png";
export const DOWN_ARROW = "core_json.core_attr_down_png";
export const FREE_SLOT = "core_json.core_add2_png";
