import type { Picture } from "@sandbox/content/art/picture";
import { defineContent } from "@sandbox/content/build/defineContent";
import type { ThemeArtName } from "@/widgets/theme/themeArt";
import { qualityColors } from "@/widgets/theme/tokens";
import { controls } from "./theme/controls";
import { marks, qualityFrame } from "./theme/marks";
import { surfaces } from "./theme/surfaces";

const pieces: Record<ThemeArtName, Picture> = { ...surfaces, ...controls, ...marks };
const themeFrames = Object.entries(pieces).map(([name, art]) => [`theme_${name}`, art] as const);
const qualityFrames = Object.entries(qualityColors).map(
  ([quality, color]) => [`quality_${quality}`, qualityFrame(color)] as const,
);

export default defineContent({
  sheets: {
    theme: { group: "theme", frames: Object.fromEntries(themeFrames) },
    core: { group: "main", frames: Object.fromEntries(qualityFrames) },
  },
});
