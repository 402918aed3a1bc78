/*
 * Runs a lottery whose draws are earned by paying. Payments add to `p1`, and draws are made from a
 * pool that the player fills first through choose. Each draw takes one place of the pool until all
 * are gone; then startRound empties it for the next round. Draws left at the end are made by
 * undrawnPrizes.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { ChargeLotteryRequest } from "@/activity/chargeLottery/protocol";
import { type LotteryPlace, PLACES, prizesOfLevel, SLOTS } from "@/activity/chargeLottery/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { type ActivityDetails, type ActivityTemplate, FunnyRequest } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, type RunState } from "./ActivityRun";
import { countActivity, sendActivityChanges } from "./activities";
import { drawIn } from "./prizes";
import { drawFrom } from "./unclaimed";

const runOf = (player: Player): ActivityRun =>
  found(ActivityRun.running(player, ActivityType.ChargeLottery), "no charge lottery");

/** Rounds that are over are counted in `p3`, and all draws ever made in `p2`. */
const roundOf = ({ state }: ActivityRun) => state.actData.p3 + 1;
/**
 * With a price of 10, 35 paid and 2 draws made, floor(3.5) - 2 = 1 is left. A price of zero counts
 * as 1, which avoids dividing by zero. Neither counter is reset by a new round, so spare draws
 * stay.
 */
const drawsLeft = (activity: ActivityTemplate, { actData }: RunState): number =>
  Math.floor(actData.p1 / (activity.p3 || 1)) - actData.p2;

const isFull = ({ chosen = {} }: ActivityDetails): boolean => PLACES.every(({ key }) => key in chosen);

/** Makes the draws that were earned and left: they take the places by chance, and go on in the next rounds. */
function undrawnPrizes(activity: ActivityTemplate, state: RunState, { world }: Player): GoodsAmount[] {
  // Taken before `p3` is raised below, since the prizes are looked up from the round in which
  // these draws begin.
  const { p3: roundsOver, p5 } = state.actData;
  const { chosen = {}, drawn = {} } = p5;
  const isDrawn = ({ key }: LotteryPlace) => key in drawn;
  const others = PLACES.filter((place) => !isDrawn(place));
  // Places already drawn come first, so that a draw's number modulo the number of places finds its
  // place. If there were 8 places, 6 of them drawn, and 4 draws left, the draws would be 6 to 9:
  // two end this round and two open the next, leaving `p3` up by 1 and 2 places drawn.
  const places = [...PLACES.filter(isDrawn), ...drawFrom(world, others, others.length)];
  const draws = sequence(drawsLeft(activity, state), Object.keys(drawn).length);
  const made = Object.keys(drawn).length + draws.length;
  const takenNow = places.slice(0, made % places.length).map(({ key }) => [key, chosen[key] ?? 0]);
  state.actData.p3 += Math.floor(made / places.length);
  state.actData.p5 = { chosen, drawn: Object.fromEntries(takenNow) };
  return draws.flatMap((draw) => {
    const { key, level } = found(places[draw % places.length], "no places");
    // A place without a choice gets the first prize of its level, so an unfilled pool still pays
    // here. The slice gives nothing, rather than failing, if the choice is out of range.
    const choice = chosen[key] ?? 0;
    return prizesOfLevel(roundsOver + 1 + Math.floor(draw / places.length), level).slice(choice, choice + 1);
  });
}

const chargeLottery: ActivityKind = {
  progress: () => 0,
  receive(run) {
    drawIn(run, drawsLeft(run.activity, run.state), () => {
      const { actData } = run.state;
      const { chosen = {}, drawn = {} } = actData.p5;
      // The checks and lookups come before any change, so a refused draw leaves `drawn` and `p2`
      // as they were.
      ensure(isFull(actData.p5), "the pool is not full");
      const left = PLACES.filter(({ key }) => !(key in drawn));
      const { key, level } = found(run.player.world.pick(left), "everything has been drawn");
      const prize = found(prizesOfLevel(roundOf(run), level)[chosen[key] ?? -1], "no such prize");
      actData.p5.drawn = { ...drawn, [key]: chosen[key] ?? 0 };
      actData.p2++;
      return [{ tempId: prize.tid, count: prize.count }];
    });
  },
  // The round goes out as the report's own `p1`, while `actData.p1` remains the sum paid.
  // `last_count` is worked out anew for each report and not stored.
  report(run) {
    const { actData } = run.state;
    return {
      p1: roundOf(run),
      actData: { ...actData, p5: { ...actData.p5, last_count: drawsLeft(run.activity, run.state) } },
    };
  },
  untaken: undrawnPrizes,
  /** Each draw from a pool brings the player nearer to its best. */
  carried(_activity, { actData: { p3, p5 } }) {
    // A pool that is incomplete or untouched is not carried over, and neither are the sum paid and
    // the draws made.
    return isFull(p5) && Object.keys(p5.drawn ?? {}).length > 0 ? { actData: { p3, p5 } } : {};
  },
};

/** The whole pool anew, for as long as nothing has been drawn from it. */
function choose(player: Player, choices: readonly (readonly number[])[]): void {
  const run = runOf(player);
  const { p5 } = run.state.actData;
  ensure(Object.keys(p5.drawn ?? {}).length === 0, "the pool has been drawn from");
  // Row 0 holds the choices for level 1, and so on. Fewer choices than slots are accepted, but
  // receive refuses to draw until the pool is full.
  const chosen = SLOTS.flatMap((slots, row) => {
    const places = choices[row] ?? [];
    const prizes = prizesOfLevel(roundOf(run), row + 1);
    ensure(places.length <= slots.length && new Set(places).size === places.length, "chosen too often");
    ensure(
      places.every((place) => place in prizes),
      "no such prize",
    );
    // Slots are numbered from 1 and taken as consecutive: if a row begins at slot 3, its choices
    // go to PLACES[2], PLACES[3] and onward.
    return places.map((place, index) => [PLACES[(slots[0] ?? 1) - 1 + index]?.key ?? "", place]);
  });
  p5.chosen = Object.fromEntries(chosen);
  player.beforeCommit(sendActivityChanges);
}

function startRound(player: Player): void {
  const { actData } = runOf(player).state;
  ensure(Object.keys(actData.p5.drawn ?? {}).length === PLACES.length, "the round is not over");
  actData.p3++;
  // The choices go too, so the player has to fill the pool again before the next draw.
  actData.p5 = {};
  player.beforeCommit(sendActivityChanges);
}

export default defineServerFeature({
  activityKinds: { [ActivityType.ChargeLottery]: chargeLottery },
  requests: [
    on(
      ChargeLotteryRequest.choose,
      [ActivityType.ChargeLottery, arg.list(arg.list(arg.natural))],
      (player, _type, choices) => choose(player, choices),
    ),
    on(FunnyRequest.chargeLotteryReset, [ActivityType.ChargeLottery], startRound),
  ],
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.ChargeLottery, yuan))],
});
