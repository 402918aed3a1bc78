/*
 * Sets up one boss for the whole server, with its camp, its prizes for damage and rank, its hours
 * and its texts. The chapter constant scales the prizes and damage goals as well as the opening,
 * so boss and rewards move together. The camp row points to other entries by key, and those keys
 * must match the ones in the export.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { HARMONY_BOSS, HARMONY_SWITCH } from "@/pve/darkShadow/protocol";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { damagePrizes, damageShare, damageTargets, placePrizes, rollPrize } from "./damageContent";

/**
 * Raising this makes the boss open later and also shifts each prize and damage goal computed from
 * it.
 */
const CHAPTER = 79;
/**
 * Stands in the camp's `sp2` and in the names of the damage prizes and damage goals, which become
 * "harmony_damage_1" and "HARMONY_BOSS_DAMAGE_1".
 */
const GROUP = 1;

/**
 * The three reward tiers scale by 4, 2.5 and 1.5, which also gives 80, 50 and 30 points. `sp4` is
 * the key of the roll prize in `previewtemp`, so renaming one without the other would break the
 * link.
 */
const camps = bossCamps([
  {
    mapid: 32230,
    type: HARMONY_BOSS,
    bosses: [B.leviathan],
    chapter: CHAPTER,
    lifeScale: 20,
    con: ConditionType.Chapter,
    conval: CHAPTER,
    sp2: GROUP,
    sp4: "harmony_roll",
    sp7: damageShare(CHAPTER, 0.1),
    sp8: damageShare(CHAPTER, 1),
    tiers: [4, 2.5, 1.5].map((factor) => bossPrize(CHAPTER, factor, points(20 * factor))),
  },
]);
/**
 * The same chapter as the camp's own condition, so the entrance appears when the boss can be
 * fought.
 */
const functions = defineFunctions([{ id: HARMONY_SWITCH, name: "鸿蒙首领", opens: atChapter(CHAPTER) }]);

/**
 * 68,400 seconds are 19 hours and 3600 are one, which fits the evening hour told to the players in
 * the description. The times and the wording must be changed together.
 */
export default defineContent(camps, functions, {
  tables: {
    previewtemp: {
      ...damagePrizes(`harmony_damage_${GROUP}`, CHAPTER),
      ...placePrizes("464", CHAPTER),
      ...placePrizes("465", CHAPTER),
      harmony_roll: rollPrize(3),
    },
  },
  config: {
    HARMONY_BOSS_TIME: inOrder({ startSecond: 68_400, seconds: 3600 }),
    HARMONY_BOSS_CONFIG: inOrder({ aDay: 2, forSale: 2, price: 60 }),
    HARMONY_BOSS_LUCK: "70,40,0",
    [`HARMONY_BOSS_DAMAGE_${GROUP}`]: damageTargets(CHAPTER),
  },
  images: pageScenery({ harmony_boss: ["mystic", 0.7, "pond"] }),
  json: {
    desc: {
      HARMONY_BOSS: [
        "鸿蒙首领每日傍晚现世一个小时，由全服道友共同讨伐，被击杀后十分钟复活。",
        "当日累计伤害达到目标，可领取伤害奖励，离开后也不会失去。",
        "首领的生命每降到一个标记，所有出手的道友都会掷点争夺幸运宝藏。",
        "个人与仙盟的伤害达到要求后方可上榜，次日可领取排名奖励。",
      ].join("\n"),
    },
  },
  texts: {
    harmony_boss: "鸿蒙首领",
    harmony_boss_rank: "鸿蒙个人榜",
    harmony_boss_guilds: "鸿蒙仙盟榜",
    harmony_boss_waits: "每日傍晚现世",
    dsa_24: "鸿蒙裂隙已开，上古首领现世！",
  },
});
