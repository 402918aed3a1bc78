/*
 * Ties two draws of the luck table to the activities that open them. A `NYUWA_LUCK` draw takes its
 * pools from the step that the run's `p1` has reached, then comes back through `drawn` to raise
 * the activity's count and the rank score. Payments arrive through `charged` and bring the goods
 * that a `LuckType.MiniClient` draw costs.
 */
import { defineServerFeature, ensure, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { NYUWA_LISTS, NYUWA_LUCK, NYUWA_SWITCH, nyuwaOdds, nyuwaStep } from "@/draw/nyuwa/rules";
import { parseCosts } from "@/draw/shared/prices";
import { LuckType } from "@/draw/shared/protocol";
import { ActivityRun } from "../activity/ActivityRun";
import { countActivity } from "../activity/activities";
import { type Race, raceBoard } from "../activity/raceBoards";
import { notice } from "../activity/unclaimed";
import { charged } from "../shop/payments";
import { giveOrMail } from "../social/mail/mail";
import { addRankScore } from "../social/ranks/tally";
import { drawn } from "./shared/draws";

/** The draws that the keenest resident makes in a round, for which a player can buy a hundred stones. */
const KEENEST = 90;

/**
 * Object keys are strings, so the type is made a number for the `===` in `scoreDraws`.
 */
const races = Object.entries(NYUWA_LISTS).map(
  ([type, list]): Race => ({ activity: Number(type), list, keenest: KEENEST }),
);

const mainRun = (player: Player) => ActivityRun.running(player, ...races.map(({ activity }) => activity));
const exclusiveRun = (player: Player) => ActivityRun.running(player, ActivityType.ExclusiveLottery);

/**
 * The running activity picks the board; with no run on, nothing is counted.
 */
function scoreDraws(player: Player, draws: number): void {
  const type = mainRun(player)?.activity.type;
  const race = races.find(({ activity }) => activity === type);
  if (!race) return;
  countActivity(player, race.activity, draws);
  addRankScore(player, race.list, draws);
}

/** Every so many yuan, added up over the payments of a round, earn one draw. */
function earnDraws(player: Player, yuan: number): void {
  const run = exclusiveRun(player);
  const [each = 0] = asNumbers(TemplateManager.getConfigValue("WX_NYUWA_RECHAGRE") ?? "");
  const cost = parseCosts(TemplateManager.getLuckTemplete(LuckType.MiniClient)?.cost1)[1];
  // A missing or zero step would divide by zero below.
  if (!run || !each || !cost) return;
  // Read before `countActivity` adds this payment, or the yuan would count twice.
  const before = run.state.actData.p1;
  // At 30 yuan a draw, with 40 paid before, 60 more give floor(100 / 30) - floor(40 / 30) = 3 - 1
  // = 2 draws.
  const draws = Math.floor((before + yuan) / each) - Math.floor(before / each);
  countActivity(player, ActivityType.ExclusiveLottery, yuan);
  if (draws > 0) giveOrMail(player, [{ tid: cost.id, count: draws * cost.count }], GoodsReason.Drop);
}

export default defineServerFeature({
  activityKinds: {
    ...Object.fromEntries(races.map(({ activity }) => [activity, notice])),
    [ActivityType.NyuwaReady]: notice,
    [ActivityType.ExclusiveLottery]: notice,
  },
  rankBoards: Object.fromEntries(races.map((race) => [race.list, raceBoard(race)])),
  draws: {
    [NYUWA_LUCK]: {
      switchId: NYUWA_SWITCH,
      check: (player) => ensure(mainRun(player), "the draw is over"),
      // The run's count rises only when the whole batch is drawn, so `made` adds the batch's
      // earlier draws: from 29, the second of ten looks up 30.
      pools: (player, made) => nyuwaOdds(nyuwaStep((mainRun(player)?.state.actData.p1 ?? 0) + made)),
    },
    [LuckType.MiniClient]: { check: (player) => ensure(exclusiveRun(player), "the draw is over") },
  },
  listeners: [
    when(drawn, (player, type, { length }) => {
      if (type === NYUWA_LUCK) scoreDraws(player, length);
    }),
    when(charged, earnDraws),
  ],
});
