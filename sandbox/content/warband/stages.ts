import { RankType } from "@/social/ranks/RankType";
import { deedRewardKey } from "@/social/ranks/rules";
import { BEAST_EXP } from "@/warband/beast/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import type { BAND_LISTS } from "@/warband/model/rules";
import { defineContent } from "../build/defineContent";
import { points, prize } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";

/**
 * What a band can reach in each list within a season: one member does the first on the first days, and four the last. The
 * expedition has no more than 68 layers, of 12 points each.
 */
const STAGES: Record<(typeof BAND_LISTS)[number], readonly number[]> = {
  [RankType.BATTLE_TEAM_RANK]: [100, 500, 1500, 3000, 6000],
  [RankType.BATTLE_TEAM_PVP]: [50, 200, 500, 1000, 2000],
  [RankType.BATTLE_TEAM_TRIAL]: [60, 300, 900, 1800, 3600],
  [RankType.BATTLE_TEAM_EXPED]: [48, 150, 400, 600, 800],
};

const reward = (index: number): string =>
  prize(points(15 * index), { tid: BAND_TOKEN, count: 3 * index }, { tid: BEAST_EXP, count: 2 * index });

export default defineContent({
  tables: {
    previewtemp: Object.fromEntries(
      Object.entries(STAGES).flatMap(([type, scores]) =>
        scores.map((_score, place) => [deedRewardKey({ type, index: place + 1 }), reward(place + 1)]),
      ),
    ),
  },
  config: Object.fromEntries(
    Object.entries(STAGES).map(([type, scores]) => [`bc_glorious_deeds_condition_${type}`, scores.join("|")]),
  ),
  texts: mailTexts({
    band_stages: ["战队阶段奖励", "战队已达成的阶段奖励尚未领取，特随信奉上。"],
  }),
});
