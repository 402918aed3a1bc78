/*
 * Gathers the theme's pictures and splits them between two sheets by name, so that heavy ones load
 * later. Quality frames go into a third.
 */
import type { Picture } from "@sandbox/content/art/picture";
import { defineContent } from "@sandbox/content/build/defineContent";
import { SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import type { ThemeArtName } from "@/widgets/theme/themeArt";
import { qualityColors } from "@/widgets/theme/tokens";
import { controls } from "./theme/controls";
import { marks, qualityFrame } from "./theme/marks";
import { surfaces } from "./theme/surfaces";

/**
 * The type check fails if a name in ThemeArtName has no picture.
 */
const pieces = { ...surfaces, ...controls, ...marks } satisfies Record<ThemeArtName, Picture>;
/** Soft light and paint weigh as much as all the rest, so the first screen does not wait for them. */
const ONLY_ON_SCREENS = /^(glow|cloud|pedestal|hills|slot|stamp|star)/;

/**
 * Called with a test and with its exact opposite, so each piece lands in one sheet and none is
 * lost. The name button_gold becomes theme_button_gold in the first sheet.
 */
function themeFrames(isWanted: (name: string) => boolean): Record<string, Picture> {
  const wanted = Object.entries(pieces).filter(([name]) => isWanted(name));
  return Object.fromEntries(wanted.map(([name, art]) => [`theme_${name}`, art]));
}

/**
 * One frame per colour in the tokens, named by its quality.
 */
const qualityFrames = Object.entries(qualityColors).map(
  ([quality, color]) => [`quality_${quality}`, qualityFrame(color)] as const,
);

export default defineContent({
  sheets: {
    theme: { group: "theme", frames: themeFrames((name) => !ONLY_ON_SCREENS.test(name)) },
    theme_light: { group: SCREENS_GROUP, frames: themeFrames((name) => ONLY_ON_SCREENS.test(name)) },
    core: { group: SECOND_WAVE_GROUP, frames: Object.fromEntries(qualityFrames) },
  },
});
