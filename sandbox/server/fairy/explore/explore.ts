/*
 * Sends parties of bodies to places, pays for them once their time is up, and turns the experience
 * gained into grades and encounters. A run is stored with the second at which it ends, so nothing
 * has to tick while the player is away. A start adds runs, a quick finish moves an end to the
 * present, and a claim removes the run and pays. Each of these ends in a report, which sends the
 * runs and sets one timer for the next end. Encounters are opened after a claim, after a finished
 * event and at login.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  ExploreOp,
  type ExplorePlan,
  ExplorePush,
  ExploreRequest,
  type ExploreRun,
  PARTIES_SENT,
} from "@/fairy/explore/protocol";
import {
  encountersAt,
  explorePlace,
  exploreRewards,
  gradeAt,
  isFinished,
  isPlaceOpen,
  MOST_BODIES,
  quickCost,
} from "@/fairy/explore/rules";
import { Fairy, FairySwitch } from "@/fairy/finding/protocol";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { isDone } from "@/pve/events/rules";
import { conditionTest } from "../../core/conditions";
import { charge } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { eventFinished, storeEvent, triggerEvents } from "../../pve/events";
import { giveOrMail } from "../../social/mail/mail";
import { ensureGained } from "../finding/fairies";
import { growth } from "../growth/growth";

/**
 * In a run, s is the place, id its task, t the second at which it ends and f the bodies that are
 * away. A finished run stays here, and keeps its bodies busy, until it is claimed.
 */
export const exploring = playerRecord("exploring", () => ({ runs: [] as ExploreRun[], exp: 0 }));
const today = dailyRecord("exploringToday", () => ({ quick: 0 }));

/** Tells the player when an exploration ends. */
const runEnds = playerTimer("exploring", (player) => report(player));

/**
 * One timer serves all runs. With ends at 100 and 160 and the clock at 100, the first is left out
 * and the timer is set for 160. An end that equals the present must not count, or the timer would
 * be set for a moment already reached.
 */
function report(player: Player): void {
  const { runs } = exploring.of(player);
  const ahead = runs.map(({ t }) => t).filter((end) => end > player.second);
  if (ahead.length > 0) runEnds.set(player, Math.min(...ahead) * SECOND);
  else runEnds.cancel(player);
  player.push(ExplorePush.state, { tb: runs, quick: today.of(player).quick });
}

function reportProgress(player: Player): void {
  const { exp } = exploring.of(player);
  player.push(ExplorePush.progress, { grd_1: gradeAt(exp), exp_1: exp });
}

/**
 * The runs of earlier parties in the same plan are already in the record, so these checks also
 * keep two parties from sharing a body. A body without a grade counts as not awakened.
 */
function sendParty(player: Player, place: number, bodies: readonly number[]): void {
  const { runs } = exploring.of(player);
  const task = found(explorePlace(place), "no such place");
  const { grades } = growth.of(player).tenBodies;
  ensure(isPlaceOpen(task, conditionTest(player)), "the place is locked");
  ensure(!runs.some(({ s }) => s === place), "somebody is there already");
  ensure(bodies.length > 0 && bodies.length <= MOST_BODIES, "too few or too many bodies");
  for (const body of bodies) {
    ensure((grades[body] ?? 0) > 0, "the body is not awakened");
    ensure(!runs.some(({ f }) => f.includes(body)), "the body is away");
  }
  // The loop can't see a body listed twice, as the run is added only afterwards: [1, 1] passes it
  // and is stopped here.
  ensure(new Set(bodies).size === bodies.length, "a body goes to one place");
  runs.push({ s: place, id: task.id, t: player.second + task.time, f: [...bodies] });
}

function start(player: Player, plan: ExplorePlan): void {
  ensureOpen(player, FairySwitch.Explore);
  ensureGained(player, Fairy.TenBodies);
  const parties = Object.entries(plan);
  ensure(parties.length > 0, "an empty plan");
  for (const [place, bodies] of parties) sendParty(player, Number(place), bodies);
  report(player);
  player.push(CommonPush.operateResult, { c: PARTIES_SENT, r: 1 });
}

/**
 * Finds finished runs as well as those under way, so callers must check the time themselves. At
 * most one can match, since sendParty refuses a place that is taken.
 */
const runAt = (player: Player, place: number): ExploreRun =>
  found(
    exploring.of(player).runs.find(({ s }) => s === place),
    "nobody is there",
  );

/**
 * The run is taken out before the reward is given, and its bodies are free from then on. Rewards
 * depend on who went and when the run ended, so both are read from the run and not from the
 * request.
 */
function claim(player: Player, place: number): void {
  const record = exploring.of(player);
  const run = runAt(player, place);
  const task = found(explorePlace(place), "no such place");
  ensure(isFinished(run, player.second), "not finished");
  record.runs = record.runs.filter((other) => other !== run);
  giveOrMail(player, exploreRewards(task, run.f, run.t), GoodsReason.Reward);
  learn(player, task.exp);
  report(player);
}

/** Each grade brings an encounter, and once that is over it may lead to another. */
function openEncounters(player: Player): void {
  const records = triggerEvents.of(player);
  // Of each grade reached, the first encounter that is not done is looked at, and opened only if
  // it has no record yet. If the first of three is done, the second opens; while that one is open,
  // calling this again changes nothing.
  for (const grade of sequence(gradeAt(exploring.of(player).exp), 1)) {
    const next = encountersAt(grade).find((id) => !isDone(records[id]));
    if (next && !records[next]) storeEvent(player, next, { state: EVENT_OPEN });
  }
}

function learn(player: Player, exp: number): void {
  exploring.of(player).exp += exp;
  openEncounters(player);
  // After the offerings, so that the client tells of a new grade in its turn.
  player.beforeCommit(reportProgress);
}

/**
 * With an end at 1000 and the clock at 400, the price is for 600 seconds and the end becomes 400.
 * The run can then be claimed, and the report no longer sets the timer for it. The day's count is
 * read for the price before it goes up.
 */
function finishNow(player: Player, place: number): void {
  const run = runAt(player, place);
  const left = run.t - player.second;
  ensure(left > 0, "finished already");
  const price = quickCost(left, today.of(player).quick);
  if (price > 0) charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Use);
  today.of(player).quick++;
  run.t = player.second;
  report(player);
}

/**
 * Places are the keys "1" to "99". Without leading zeros, "1" and "01" can't both stand for the
 * same place in a plan.
 */
const planArg = v.record(v.pipe(v.string(), v.regex(/^[1-9]\d?$/)), arg.list(arg.count));

export default defineServerFeature({
  timers: [runEnds],
  requests: [
    on(ExploreRequest.operate, [ExploreOp.Start, 1, null, planArg], (player, _op, _place, _none, plan) =>
      start(player, plan),
    ),
    on(ExploreRequest.operate, [ExploreOp.Claim, arg.count], (player, _op, place) => claim(player, place)),
    on(ExploreRequest.operate, [ExploreOp.Quick, arg.count], (player, _op, place) => finishNow(player, place)),
  ],
  listeners: [when(eventFinished, openEncounters)],
  // Encounters are checked again here, so those due under the stored experience open even without
  // a new claim. The report also sets the timer anew.
  onLogin(player) {
    openEncounters(player);
    report(player);
    reportProgress(player);
  },
  onNewDay: report,
});
