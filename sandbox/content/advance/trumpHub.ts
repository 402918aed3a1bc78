/*
 * Provides the hub page of the six trump places: its texts, a banner scene and an emblem for each,
 * and the name of its link. All of it is derived from one table, whose keys go into the text keys
 * and file names.
 */
import { TrumpJump, type TrumpPlace } from "@/advance/trump/protocol";
import { BANNER, trumpArt } from "@/advance/trump/trumpArt";
import { colors } from "@/widgets/theme/tokens";
import { type Picture, picture } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { skillIcon } from "../art/recipes/skillIcon";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import type { Named } from "./shared/CardSystemRecipe";

/**
 * The Record type makes the compiler demand an entry for each TrumpPlace, so a new place cannot be
 * left without name or scene.
 */
const PLACES: Record<TrumpPlace, Named & { motto: string; mood: Mood }> = {
  ride: { name: "坐骑", motto: "踏云逐月，日行万里", art: ["horse-head", "jade"], mood: "day" },
  sword: { name: "神剑", motto: "剑阵既成，万邪辟易", art: ["sword-array", "blue"], mood: "night" },
  blade: { name: "飞剑", motto: "御剑千里，剑气纵横", art: ["winged-sword", "cyan"], mood: "snow" },
  talisman: { name: "法器", motto: "灵宝护身，镇妖伏魔", art: ["bronze-bell", "gold"], mood: "dusk" },
  enlivener: { name: "器灵", motto: "百炼成灵，心意相通", art: ["spirit-child", "pink"], mood: "dawn" },
  soul: { name: "器魂", motto: "四魄归位，神魂自凝", art: ["dragon-orb", "violet"], mood: "mystic" },
};

/**
 * The place seeds its backdrop, so places would differ even with the same mood. A dark veil goes
 * over the landscape, and the gold frame comes last, set in by 1 because half of its stroke of 2
 * falls outside the rectangle.
 */
function scene(place: string, mood: Mood): Picture {
  const { width, height } = BANNER;
  const landscape = backdrop(mood, { ...BANNER, seed: place, pagoda: false, orb: false, dim: 0.5 });
  return picture(width, height, () => [
    landscape.body,
    rect(0, 0, width, height, { fill: colors.well, opacity: 0.35 }),
    rect(1, 1, width - 2, height - 2, { fill: "none", stroke: colors.gold, "stroke-width": 2 }),
  ]);
}

const places = Object.entries(PLACES);

export default defineContent({
  texts: {
    trump_title: "法宝",
    ...Object.fromEntries(places.map(([place, { name }]) => [`trump_place_${place}`, name])),
    ...Object.fromEntries(places.map(([place, { motto }]) => [`trump_motto_${place}`, motto])),
  },
  files: {
    ...Object.fromEntries(places.map(([place, { mood }]) => [trumpArt.scene(place), scene(place, mood)])),
    ...Object.fromEntries(places.map(([place, { art }]) => [trumpArt.emblem(place), skillIcon(...art, 132)])),
  },
  json: { output: { [TrumpJump.hub]: "法宝" } },
});
