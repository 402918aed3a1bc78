/*
 * Sets up the rank lists: when they open, which there are and in what order, and the rewards for
 * deeds and worship. The deeds table drives two outputs that must agree, the scores in config and
 * the reward rows in previewtemp. They are matched by a score's place in its array, so a score put
 * in the middle moves the later ones on to higher rewards. Rebirth scores are written as stages
 * and turned into grades by firstGradeOf.
 */
import { SwitchId } from "@/core/switches/SwitchId";
import { GUILD_SWITCH } from "@/guild/model/rules";
import { MineSwitch } from "@/pvp/mine/protocol";
import { RankType } from "@/social/ranks/RankType";
import { deedRewardKey, WORSHIP_REWARD } from "@/social/ranks/rules";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { atChapter } from "../../core/privilegeRows";
import { firstGradeOf } from "../../cultivation/rebirthCurve";
import { gold, points, prize } from "../../guide/daily/prizes";

/** Until then, a rise in power tells how many others it has passed. */
const OPENING_CHAPTER = 20;

const functions = defineFunctions([{ id: SwitchId.RankLists, name: "排行榜", opens: atChapter(OPENING_CHAPTER) }]);

/** By power. Not every growth system gives much more than the last. */
const growth = [5000, 20_000, 60_000, 150_000, 200_000];
/** The glorious deeds of each list: the scores to reach. */
const deeds: Record<string, readonly number[]> = {
  [RankType.rank_cap]: [50_000, 100_000, 300_000, 1_000_000, 3_000_000, 10_000_000],
  [RankType.rank_grade]: [30, 60, 90, 120, 160, 200, 250, 300],
  [RankType.rank_turnup]: [1, 3, 5, 7, 9, 12, 15, 18].map(firstGradeOf),
  [RankType.world_road]: [30, 60, 75, 90, 100],
  [RankType.LSKGM_RANK]: [50, 150, 400, 1000, 2500, 5000],
  [RankType.rank_shikigami]: growth,
  [RankType.fairy_cap]: growth,
  [RankType.rank_artifact]: growth,
  [RankType.rank_fashion]: growth,
  [RankType.ENLIVENER_RANK]: growth,
  [RankType.rank_wing]: growth,
  [RankType.rank_ride]: growth,
  [RankType.rank_blade]: growth,
  [RankType.rank_tailsman]: growth,
};

/**
 * The index counts from 1 and the score plays no part, so the same place pays the same on every
 * list. The sixth score of rank_cap, 10,000,000, pays 300 points and 6 chests.
 */
const deedReward = (index: number): string =>
  prize(points(50 * index), { tid: SampleGoods.treasureChest, count: index });

/**
 * Scores are joined by pipes, so a growth list reads 5000|20000|60000|150000|200000. Each id in
 * RANKPOP_CONFIG's list needs an entry under the same number. OPEN_RANK_LIST holds the keys of
 * RankConfig in another order, with 12 third and 3 last, so a new list has to be added to both.
 * The numbers 1 to 12 are also those of LISTS in screens.ts, which holds the captions, and
 * renumbering here would put the wrong caption on a list.
 */
export default defineContent(functions, {
  tables: {
    previewtemp: {
      [WORSHIP_REWARD]: prize(gold(20_000)),
      ...Object.fromEntries(
        Object.entries(deeds).flatMap(([type, scores]) =>
          scores.map((_, place) => [deedRewardKey({ type, index: place + 1 }), deedReward(place + 1)]),
        ),
      ),
    },
  },
  config: Object.fromEntries(
    Object.entries(deeds).map(([type, scores]) => [`glorious_deeds_condition_${type}`, scores.join("|")]),
  ),
  staticData: {
    RANKPOP_CONFIG: {
      list: ["17101", "17102", "17103", "17104", "17105"],
      17101: { popType: 2, openType: SwitchId.RankLists, rankType: RankType.rank_cap },
      17102: { popType: 1, openType: SwitchId.RankLists, rankType: RankType.world_road },
      17103: { popType: 2, openType: GUILD_SWITCH, rankType: RankType.familyboss_corss_rank },
      17104: { popType: 2, openType: GUILD_SWITCH, rankType: RankType.TRIAL_TOWER_CORSS_RANK },
      17105: { popType: 2, openType: MineSwitch.Mine, rankType: RankType.MINE_FAMILY },
    },
    OPEN_RANK_LIST: ["1", "2", "12", "4", "7", "10", "5", "6", "8", "9", "11", "3"],
    RankConfig: {
      1: { rankType: RankType.rank_cap, crossRankType: RankType.cross_rank_cap },
      2: { rankType: RankType.rank_grade },
      3: { rankType: RankType.fairy_cap },
      4: { rankType: RankType.rank_shikigami },
      5: { rankType: RankType.rank_artifact },
      6: { rankType: RankType.rank_fashion },
      7: { rankType: RankType.rank_wing },
      8: { rankType: RankType.rank_blade },
      9: { rankType: RankType.rank_tailsman },
      10: { rankType: RankType.rank_ride },
      11: { rankType: RankType.ENLIVENER_RANK },
      12: { rankType: RankType.rank_turnup },
    },
    APPELL_VIP_2: 110002,
    APPELL_VIP_4: 110004,
    APPELL_VIP_6: 110006,
    APPELL_VIP_8: 110008,
    APPELL_VIP_10: 110010,
    APPELL_VIP_12: 110012,
    APPELL_VIP_14: 110014,
    APPELL_VIP_16: 110016,
    APPELL_VIP_18: 110018,
  },
});
