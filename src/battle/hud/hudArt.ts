/** Pure: the content build draws the bar by these. */

export const HP_BAR = { width: 340, height: 20, colors: 5, maxLayers: 999 } as const;

export const RED_BORDER = "core_redBorder_png";

export function hpBarArt(frame: string): string {
  return `hpbar_json.${frame}_png`;
}
