import { type Player, type ServerFeature, when } from "@sandbox/server/runtime";
import type { DrawEvent, DrawEventPart } from "@/activity/drawEvent/rules";
import { openFloor } from "@/activity/floorExchange/rules";
import { GoodsReason } from "@/core/goods/protocol";
import { charge, countOf } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { drawn } from "../draw/shared/draws";
import { charged } from "../shop/payments";
import { giveOrMail } from "../social/mail/mail";
import { addRankScore } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, ensureRunning } from "./ActivityRun";
import { countActivity } from "./activities";
import { loginBags } from "./loginBags";
import { followGuild, guildGoals, guildRaceBoard, type Race, raceBoard } from "./raceBoards";
import { nothing, notice, unclaimed } from "./unclaimed";

/** The draws that the keenest resident makes in a round. A player can buy no more than some two hundred. */
const KEENEST = 200;
/** Each is told of the draws: the tasks and the floors of the shop ask for them. */
const COUNTING: readonly DrawEventPart[] = ["draw", "tasks", "shop"];

const floorOf = ({ activity, state }: ActivityRun): number => openFloor(activity, state.actData.p1);

const floorShop: ActivityKind = {
  progress: (run, { condition: { value: floor, p2: tid, p3: price } }) =>
    Number(floor <= floorOf(run) && countOf(run.player, tid) >= price),
  receive(run, tier, { count }) {
    const { value: floor, p2: tid, p3: price } = tier.condition;
    if (floor > floorOf(run)) refuseWithTip("funny108");
    run.claim(tier, count);
    charge(run.player, [{ tid, count: price * count }], GoodsReason.Purchase);
  },
  report: (run) => ({ actData: { ...run.state.actData, p5: { floor: floorOf(run) } } }),
  untaken: nothing,
};

/** The running round of an event's draw, or a refusal. */
export const runningDraw = (player: Player, { types }: DrawEvent): ActivityRun =>
  ensureRunning(ActivityRun.running(player, types.draw));

/** The server's side of an event round a draw, but for the draw itself: spread it into the feature. */
export function drawEvent(event: DrawEvent) {
  const { types, luckType, list, guildList, coin } = event;
  const race: Race = { list, activity: types.rank, keenest: KEENEST };
  const guildRace: Race = { list: guildList, activity: types.guildRank, keenest: KEENEST };

  function countDraws(player: Player, draws: number): void {
    for (const part of COUNTING) countActivity(player, types[part], draws);
    for (const scores of [list, guildList]) addRankScore(player, scores, draws);
    followGuild(player, types.guildTasks);
    giveOrMail(player, [{ tid: coin, count: draws }], GoodsReason.Quiet);
  }

  return {
    activityKinds: {
      [types.tasks]: { untaken: unclaimed },
      [types.guildTasks]: guildGoals(guildRace),
      [types.shop]: floorShop,
      [types.login]: loginBags,
      [types.rank]: notice,
      [types.guildRank]: notice,
    },
    rankBoards: { [list]: raceBoard(race), [guildList]: guildRaceBoard(guildRace) },
    listeners: [
      when(drawn, (player, type, prizes) => {
        if (type === luckType) countDraws(player, prizes.length);
      }),
      when(charged, (player, yuan) => countActivity(player, types.login, yuan)),
    ],
  } satisfies ServerFeature;
}
