/** Pure: the content build draws these. */

export const ACTIVITY_MC = "activity_light";

/** A picture of the main screen's own sheet. */
export function mainArt(name: "header" | "shade" | "footer" | "fold" | "tag" | "gear"): string {
  return `main_json.main_${name}_png`;
}
