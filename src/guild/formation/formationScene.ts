import { SKILL_BARS } from "@/battle/skills/bar/skillBars";
import { BarType } from "@/mainui/BarType";
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import type { SceneTraits, SceneTypeDefinition } from "@/world/scene/sceneTypes";

const ALL_BARS = Object.values(BarType).reduce<number>((bits, bit) => bits | bit, SKILL_BARS);

/** The scene type of a fight in formation, which needs the whole screen: `maps: { [CAMP]: formationScene(loadCamp) }`. */
export const formationScene = (
  loadController: SceneTypeDefinition["loadController"],
  traits: SceneTraits = {},
): SceneTypeDefinition =>
  lazyBossScene(loadController, { quiet: true, crowded: true, hiddenBars: ALL_BARS, ...traits });
