/*
 * Lines up the marks that a fight puts on the screen: damage numbers, chat and emoticon bubbles, a
 * warning, a health bar and skill name images. The numbers and names are driven by the
 * configuration tables, while the other marks get fixed sample values. Small builders return the
 * finished pieces, and the page stacks them in one scrolling column.
 */
import { DamageCache2 } from "@/battle/damage/DamageCache2";
import { DamageConfig } from "@/battle/damage/DamageConfig";
import { HpLayers } from "@/battle/hud/HpLayers";
import { WarningTipsPop } from "@/battle/hud/WarningTipsPop";
import { DamageCode } from "@/battle/records/DamageCode";
import { skillNameImage } from "@/battle/visuals/fightArt";
import { StaticData } from "@/core/config/StaticData";
import { Language } from "@/core/text/Language";
import { column, group, image, scroller, tiles } from "@/engine";
import { page, panel } from "@/widgets/theme";
import { MapChatPop } from "@/world/chat/MapChatPop";
import { MapEmoticonPop } from "@/world/chat/MapEmoticonPop";
import { MapEmoticonView } from "@/world/chat/MapEmoticonView";
import { defineGalleryPage } from "../GalleryPage";

const MISSES: number[] = [DamageCode.Dodge, DamageCode.Invincible];
const BUBBLE_FOOT = 84;

/**
 * Asks for a view for each configured damage code, with 0 for the two misses and 3862 for the
 * rest. A code that yields no view returns an empty array, which `flatMap` removes, so no blank
 * cell is left in the grid.
 */
function numbers() {
  return [...DamageConfig.$DAMAGE_CONFIG.keys()].flatMap((code) => {
    const view = DamageCache2.instance.getDamage(code, MISSES.includes(code) ? 0 : 3862);
    return view ? group({ width: 112, height: 30 }, view.set({ scaleX: 0.68, scaleY: 0.68 })) : [];
  });
}

/**
 * Skills without a title have no name image to load and are skipped in the same way.
 */
function skillNames() {
  return Object.values(StaticData.SKILL_INFO).flatMap(({ title }) => (title ? image(skillNameImage(title)) : []));
}

/**
 * The trail is set after the reset and stays 30 points ahead of the remaining health: for 930 of
 * 1000 it stands at 960, so both parts of the bar can be seen.
 */
function hpBar(left: number) {
  const bar = new HpLayers().set({ alignSelf: "center" });
  bar.reset(1000, left, 5);
  bar.trail_hp = left + 30;
  return bar;
}

function warning() {
  const tip = new WarningTipsPop().set({ verticalCenter: 0 });
  tip.textFlow = Language.getString("warning1", "撼地重击");
  return group({ height: 46 }, tip);
}

/**
 * The bubbles share the y of BUBBLE_FOOT, which is also the group's height, so they stand on its
 * bottom edge. Changing one without the other would part them from the edge.
 */
function bubbles() {
  const line = new MapChatPop().set({ x: 170, y: BUBBLE_FOOT });
  line.preData("此山是我开，留下买路财！");
  const face = new MapChatPop().set({ x: 330, y: BUBBLE_FOOT });
  face.preData("icon,1");
  const emoticon = new MapEmoticonPop().set({ x: 420, y: BUBBLE_FOOT });
  emoticon.preData(3);
  return group({ height: BUBBLE_FOOT }, line, face, emoticon, new MapEmoticonView().set({ bottom: 0 }));
}

export default defineGalleryPage({
  title: "战斗提示",
  needsGame: true,
  build: () =>
    page(
      scroller(
        { flex: 1 },
        column(
          { gap: 10 },
          panel(tiles({ columns: 4 }, ...numbers())),
          panel(bubbles()),
          warning(),
          panel(hpBar(930), tiles({ columns: 2 }, ...skillNames())),
        ),
      ),
    ),
});
