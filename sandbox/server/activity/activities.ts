import {
  arg,
  DAY,
  dayOf,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  SECOND,
  sessionMemory,
  startOfDay,
  when,
  worldTimer,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { type ActivityDefinition, type ActivityProgress, FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { refuseWithTip } from "../core/notices";
import { chapterChanged } from "../core/player/profile";
import { charged } from "../shop/payments";
import type { TierRequest } from "./ActivityKind";
import { ActivityRun, checkKinds, isUnseen, type Tier } from "./ActivityRun";
import { type ActivityRow, roundOf } from "./schedule";

/** What the client was last told, by activity id. */
const reported = sessionMemory((): Record<number, string> => ({}));

/** Adds to a counter of the running activities of a type. */
export function countActivity(player: Player, type: number, amount: number, counter: "p1" | "p2" | "p3" = "p1"): void {
  for (const run of ActivityRun.ofType(player, type)) {
    if (run.isProcessing) run.state.actData[counter] += amount;
  }
  player.beforeCommit(sendActivityChanges);
}

/** Refuses when the tier's activity is not present, or not open to the player yet. */
export function findTier(player: Player, tierId: number): { run: ActivityRun; tier: Tier } {
  for (const run of ActivityRun.seen(player)) {
    const tier = run.tiers.find(({ id }) => id === tierId);
    if (tier) return { run, tier };
  }
  return refuseWithTip("public035");
}

/** It runs every second, so whatever a kind measures reaches the client without further wiring. */
export function sendActivityChanges(player: Player): void {
  if (!player.online) return;
  const reports = ActivityRun.all(player).map((run) => run.report());
  const changed = reports.filter((report) => reported.of(player)[report.id] !== digestOf(report));
  if (changed.length > 0) sendProgress(player, changed);
}

/** The client counts online seconds on by itself, so their passing is no change. */
function digestOf({ actData, p1, p2, tiers, onlineSeconds }: ActivityProgress): string {
  const states = tiers.map((tier) => (onlineSeconds === undefined ? tier : [tier.haveGet, tier.status]));
  return JSON.stringify([actData, p1, p2, states]);
}

function sendProgress(player: Player, reports: ActivityProgress[]): void {
  for (const report of reports) reported.of(player)[report.id] = digestOf(report);
  player.push(FunnyPush.progress, reports);
}

/** To whoever has yet to see an activity it has yet to come. */
function definitionFor(player: Player, row: ActivityRow): ActivityDefinition | undefined {
  const definition = roundOf(player.world, row);
  return definition?.isExist && isUnseen(player, row) ? { ...definition, isExist: false } : definition;
}

/** Sends every definition, and the progress in the activities of the given types or else in all. */
function sendActivities(player: Player, types?: readonly number[]): void {
  const definitions = TemplateManager.getRows("funnytemp").flatMap((row) => definitionFor(player, row) ?? []);
  const runs = ActivityRun.all(player).filter(({ activity }) => types?.includes(activity.type) ?? true);
  const reports = runs.map((run) => run.report());
  player.push(FunnyPush.definitions, definitions);
  sendProgress(player, reports);
}

function visit(player: Player): void {
  const today = dayOf(player.now);
  ActivityRun.settle(player);
  for (const { state, isProcessing } of ActivityRun.all(player)) {
    if (isProcessing && state.lastLoginDay !== today) state.loginDays++;
    state.lastLoginDay = today;
  }
  sendActivities(player);
}

function measure(player: Player): void {
  for (const run of ActivityRun.joined(player)) run.kind.measure?.(run);
}

/** Guilds go on while a member is away, and what they reach in the last hours of a round is his too. */
const dayEnds = worldTimer("activityDay", (world) => {
  for (const player of world.allPlayers()) measure(player);
  dayEnds.set(world, world.now + DAY);
});

function receive(player: Player, tierId: number, request: TierRequest): void {
  const { run, tier } = findTier(player, tierId);
  if (run.kind.receive) {
    run.kind.receive(run, tier, request);
  } else {
    ensure(request.count === 1, "claimed one at a time");
    run.claim(tier);
  }
  player.beforeCommit(sendActivityChanges);
}

const tierExtra = arg.optional(v.union([arg.natural, v.object({ op: arg.count })]));

export default defineServerFeature({
  setUp: ({ features }) => checkKinds(features),
  requests: [
    on(
      FunnyRequest.reward,
      [null, arg.nullable(arg.count), null, arg.count, tierExtra],
      (player, _op, count, _empty, tierId, extra) => receive(player, tierId, { count: count ?? 1, extra }),
    ),
    on(FunnyRequest.refresh, [arg.list(arg.count)], sendActivities),
  ],
  timers: [dayEnds],
  listeners: [
    when(charged, (player) => {
      for (const { state } of ActivityRun.all(player)) state.hasPaid = true;
      // Today counts, though the player may be away.
      player.beforeCommit(measure);
    }),
    when(chapterChanged, (player, chapter, previous) => {
      const isNew = ({ opensAt = 0 }: ActivityRow) => opensAt > previous && opensAt <= chapter;
      if (player.online && TemplateManager.getRows("funnytemp").some(isNew)) player.beforeCommit(sendActivities);
    }),
  ],
  onLogin(player) {
    visit(player);
    dayEnds.set(player.world, startOfDay(player.now) + DAY - 1);
  },
  onNewDay(player) {
    if (player.online) visit(player);
  },
  onClockSet: (player) => sendActivities(player),
  onSecond(player) {
    if (player.second % (MINUTE / SECOND) === 0) measure(player);
    sendActivityChanges(player);
  },
});
