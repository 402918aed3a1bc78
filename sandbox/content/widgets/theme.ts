import type { Picture } from "@sandbox/content/art/picture";
import { defineContent } from "@sandbox/content/build/defineContent";
import { SCREENS_GROUP } from "@/engine/resources/formats";
import type { ThemeArtName } from "@/widgets/theme/themeArt";
import { qualityColors } from "@/widgets/theme/tokens";
import { controls } from "./theme/controls";
import { marks, qualityFrame } from "./theme/marks";
import { surfaces } from "./theme/surfaces";

const { glow, pedestal, ...firstScreen } = { ...surfaces, ...controls, ...marks } satisfies Record<
  ThemeArtName,
  Picture
>;

function themeFrames(pieces: Record<string, Picture>): Record<string, Picture> {
  return Object.fromEntries(Object.entries(pieces).map(([name, art]) => [`theme_${name}`, art]));
}

const qualityFrames = Object.entries(qualityColors).map(
  ([quality, color]) => [`quality_${quality}`, qualityFrame(color)] as const,
);

export default defineContent({
  sheets: {
    theme: { group: "theme", frames: themeFrames(firstScreen) },
    // Soft light weighs as much as all the rest, so the first screen does not wait for it.
    theme_light: { group: SCREENS_GROUP, frames: themeFrames({ glow, pedestal }) },
    core: { group: "main", frames: Object.fromEntries(qualityFrames) },
  },
});
