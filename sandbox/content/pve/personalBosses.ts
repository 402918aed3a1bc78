/*
 * Sets up ten bosses that a player fights alone, one map for each, and the privileges, guide
 * entry, help and texts that go with them. The BOSSES list decides everything about a map: its
 * position gives the map id, and its chapter gives strength, entry condition and prize.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { GuideId } from "@/core/guide/GuideId";
import { RetrieveType } from "@/guide/retrieve/protocol";
import { getFucRetrieveIcon } from "@/guide/retrieve/retrieveArt";
import { BossSwitch } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { PERSONAL_SWEEP, PERSONAL_VICTORIES } from "@/pve/personalBoss/protocol";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { BOSSES as B, type CreatureEntry } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { rewardTitles, VICTORY } from "./rewardTitles";

/**
 * The position in BOSSES is added to this, so the ten maps take 32280 to 32289. Append new bosses
 * at the end: one put in the middle would shift the ids of those after it.
 */
const FIRST_MAP = 32280;
/**
 * Serves as the first boss's chapter, the function's condition, a privilege condition and the
 * guide's key, so all of them move together.
 */
const OPENS_AT = 32;
/** Each is a match for those who have reached its chapter. */
const BOSSES: readonly [chapter: number, boss: CreatureEntry][] = [
  [OPENS_AT, B.parasol],
  [36, B.yaksha],
  [40, B.blackCat],
  [44, B.jellyfish],
  [48, B.mapleTree],
  [52, B.nightGuard],
  [57, B.lanternQueen],
  [62, B.goldenLion],
  [68, B.phoenix],
  [74, B.whiteDragon],
];

/**
 * For example, the entry at index 6 is the lantern queen at chapter 57: she gets map 32286 and a
 * condition value of 57. The chapter is passed twice, once for the camp itself and once as conval.
 */
const camps = bossCamps(
  BOSSES.map(([chapter, boss], index) => ({
    mapid: FIRST_MAP + index,
    type: CampType.PersonalBoss,
    bosses: [boss],
    chapter,
    con: ConditionType.Chapter,
    conval: chapter,
    tiers: [bossPrize(chapter, 1, { tid: SampleGoods.travelChest, count: 1 })],
  })),
);
const functions = defineFunctions([{ id: BossSwitch.Personal, name: "个人首领", opens: atChapter(OPENS_AT) }]);

/**
 * Victories have two rows of reward 1, one from chapter 32 and one from VIP 5, while the sweep has
 * a condition and no reward. A single title is given because the camps have a single tier.
 */
export default defineContent(camps, functions, {
  tables: {
    privilegetemp: {
      ...privilegeRows(PERSONAL_VICTORIES.masterType, PERSONAL_VICTORIES.sonType, [
        { ...allOf(atChapter(OPENS_AT)), reward: 1 },
        { ...allOf(atVip(5)), reward: 1 },
      ]),
      ...privilegeRows(PERSONAL_SWEEP.masterType, PERSONAL_SWEEP.sonType, [allOf(atVip(2))]),
    },
    chapter_guide: guideList({ 20: { gid: GuideId.FieldBoss }, [OPENS_AT]: { gid: GuideId.PersonalBoss } }),
  },
  json: {
    desc: {
      PERSONAL_BOSS: [
        "个人首领只等你一人前来，限时两分钟，战败不消耗次数。",
        "每位首领每日可讨伐的次数有限，次日零点恢复。",
        "贵族达到要求后，击败过的首领可一键碾压，直接获得全部奖励。",
      ].join("\n"),
    },
  },
  files: { [getFucRetrieveIcon(RetrieveType.PersonalBosses)]: medallion("demon-face", "", { size: 72, tone: "red" }) },
  texts: {
    ...rewardTitles([CampType.PersonalBoss], VICTORY),
    personal_boss_tab: "个人首领",
    [`retrieve_type_${RetrieveType.PersonalBosses}`]: "个人首领",
    personal_boss_sweep: "{}：一键碾压已击败的首领",
  },
});
