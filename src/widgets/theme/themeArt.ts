// The names of the theme's pictures. The content build reads this module too, and must draw every one of them.

export type ButtonTone = "gold" | "jade" | "red" | "ink" | "grey";
export type BarTone = "gold" | "jade" | "red" | "blue";
export type StampTone = "jade" | "red" | "grey";
type RoundGlyph = "close" | "back" | "help" | "plus" | "minus";

/** The stars of the rows after the first, which is gold. */
export const STAR_TIERS = ["jade", "blue", "violet", "red", "white"] as const;
type StarTier = (typeof STAR_TIERS)[number];

export type ThemeArtName =
  | "page"
  | "hills"
  | "header"
  | "footer"
  | "popup"
  | "popup_title"
  | "panel"
  | "panel_inset"
  | "panel_gold"
  | "panel_glass"
  | "row"
  | "row_selected"
  | "pill"
  | "pill_gold"
  | "divider"
  | "flourish"
  | "banner"
  | `button_${ButtonTone}`
  | "round"
  | `round_${RoundGlyph}`
  | "subtab"
  | "subtab_selected"
  | "check"
  | "radio"
  | "radio_selected"
  | "track"
  | `fill_${BarTone}`
  | "thin_track"
  | `thin_fill_${BarTone}`
  | "knob"
  | "input"
  | "slot"
  | "slot_selected"
  | "star"
  | `star_${StarTier}`
  | "star_empty"
  | "moon"
  | "chevron"
  | "arrow_right"
  | "arrow_up"
  | "lock"
  | "tick"
  | "clock"
  | "red_dot"
  | `stamp_${StampTone}`
  | "glow"
  | "cloud"
  | "pedestal";

/** The resource name of one of the theme's pictures. */
export function themeArt(name: ThemeArtName): string {
  return `theme_${name}_png`;
}

export { qualityArt } from "@/core/goods/qualities";

/** Set as a button's `icon` to show its red dot. */
export const RED_DOT = themeArt("red_dot");
