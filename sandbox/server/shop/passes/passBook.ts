import { dayOf, ensure, type Features, type Player, playerRecord, sessionMemory } from "@sandbox/server/runtime";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { type FLGPassVo, PassPush, PassTrackId } from "@/shop/passes/protocol";
import {
  activationOf,
  isTierClaimed,
  PASS_HALL_SWITCH,
  PASS_PRIVILEGE,
  PASS_TYPES,
  passRule,
  rewardsOf,
  stepCount,
  targetOf,
  tiersOf,
  withTierClaimed,
} from "@/shop/passes/rules";
import { hasPrivilege } from "../../core/conditions";
import { give } from "../../core/goods/inventory";
import { isOpen } from "../../core/switches";
import { sendMail } from "../../social/mail/mail";
import { PERIODS, startOfNextPeriod } from "../periods";

/** What a pass measures, and until when it runs. */
export interface PassMeasure {
  /** By default what `countForPass` has added up. */
  value?(player: Player): number;
  /** The server second at which the pass ends, for good unless it has periods. */
  endSecond?(player: Player): number;
  /** A number that changes whenever the pass starts afresh, such as the edition of an event. */
  period?(player: Player): number;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By pass type. Without one the pass does not run. */
    passes?: Readonly<Record<number, PassMeasure>>;
  }
}

interface PassState {
  /** A pass whose activation renews starts afresh with it. */
  period: number;
  /** How often it has started. */
  round: number;
  counted: number;
  free: number[];
  paid: number[];
  /** The steps that have been bought. */
  bought: number[];
  /** The pass has ended for good and paid what it owed. What it measures may go on. */
  isSettled?: boolean;
}

const stored = playerRecord("passes", (): Record<number, PassState> => ({}));
/** What the client was last told, by pass type. */
const reported = sessionMemory((): Record<number, string> => ({}));

const measuresIn = (list: Features["list"]): Record<number, PassMeasure | undefined> =>
  Object.assign({}, ...list.map(({ passes }) => passes).reverse());

const measureOf = ({ world }: Player, type: number): PassMeasure | undefined => world.features.derive(measuresIn)[type];

/** A number that changes whenever the pass starts afresh. */
export function periodOf(player: Player, type: number): number {
  const { renews } = activationOf(type, 1) ?? {};
  return measureOf(player, type)?.period?.(player) ?? (renews ? PERIODS[renews](dayOf(player.now)) : 0);
}

/** The player's part in a pass. What was reached but not claimed in the round before comes by mail. */
function stateOf(player: Player, type: number): PassState {
  const all = stored.of(player);
  const known = all[type];
  const period = periodOf(player, type);
  if (known?.period === period) return known;
  // It did not renew when the player began it, so it lasts until the present period ends.
  if (known?.period === 0 && activationOf(type, 1)?.renews) return Object.assign(known, { period });

  if (known) mailUnclaimed(player, type, known);
  const fresh = { period, round: (known?.round ?? -1) + 1, counted: 0, free: [], paid: [], bought: [] };
  all[type] = fresh;
  return fresh;
}

function standingOf(player: Player, type: number, { counted }: PassState): number {
  return measureOf(player, type)?.value?.(player) ?? counted;
}

/** The steps of one list follow each other as they are claimed; others take turns, round by round. */
function stepOf(player: Player, type: number, state: PassState): number {
  const steps = stepCount(type);
  if (!passRule(type)?.oneList) return (state.round % steps) + 1;
  return sequence(steps, 1).find((step) => !isStepOver(player, type, state, step)) ?? steps;
}

/** Whoever has not bought a step can still do so until the first goal of the next one. */
function isStepOver(player: Player, type: number, state: PassState, step: number): boolean {
  const isDone = (claims: readonly number[]) => tiersOf(type, step).every((tier) => isTierClaimed(claims, tier));
  const [next] = step < stepCount(type) ? tiersOf(type, step + 1) : [];
  if (!next || !isDone(state.free)) return false;
  return state.bought.includes(step) ? isDone(state.paid) : standingOf(player, type, state) >= targetOf(next);
}

/** Whether the player may see the pass while it runs. */
function isShown(player: Player, type: number): boolean {
  const switchId = passRule(type)?.switchId ?? 0;
  const isAllowed = isOpen(player, PASS_HALL_SWITCH) && isOpen(player, switchId);
  return isAllowed && hasPrivilege(player, PASS_PRIVILEGE, type);
}

export function isRunning(player: Player, type: number): boolean {
  const measure = measureOf(player, type);
  const isOver = player.second >= (measure?.endSecond?.(player) ?? Number.POSITIVE_INFINITY);
  return measure !== undefined && !isOver && isShown(player, type);
}

function claimableTiers(player: Player, type: number, state: PassState, track: PassTrackId): GiftPackTemp[] {
  const step = stepOf(player, type, state);
  if (track === PassTrackId.Paid && !state.bought.includes(step)) return [];
  const claims = track === PassTrackId.Paid ? state.paid : state.free;
  const value = standingOf(player, type, state);
  return tiersOf(type, step).filter((tier) => value >= targetOf(tier) && !isTierClaimed(claims, tier));
}

/** Marks tiers as claimed and says what they give. */
function take(state: PassState, track: PassTrackId, tiers: readonly GiftPackTemp[]): GoodsAmount[] {
  const isPaid = track === PassTrackId.Paid;
  for (const tier of tiers) {
    if (isPaid) state.paid = withTierClaimed(state.paid, tier);
    else state.free = withTierClaimed(state.free, tier);
  }
  return tiers.flatMap((tier) => rewardsOf(tier)[isPaid ? "best" : "free"]);
}

const takeAll = (player: Player, type: number, state: PassState): GoodsAmount[] =>
  Object.values(PassTrackId).flatMap((track) => take(state, track, claimableTiers(player, type, state, track)));

/** A pass that the player has never seen owes nothing. */
function mailUnclaimed(player: Player, type: number, state: PassState): void {
  const goods = isShown(player, type) ? takeAll(player, type, state) : [];
  const { name = "" } = activationOf(type, 1) ?? {};
  if (goods.length > 0) sendMail(player, { key: "pass_over", args: [name], goods: mergeGoods(goods) });
}

/** Adds to what a pass has counted. */
export function countForPass(player: Player, type: number, amount: number): void {
  stateOf(player, type).counted += amount;
  player.beforeCommit(sendPassChanges);
}

export function claimTier(player: Player, tierId: number, track: PassTrackId, type: number): void {
  ensure(isRunning(player, type), "the pass does not run");
  const state = stateOf(player, type);
  const tiers = claimableTiers(player, type, state, track).filter(({ tid }) => tid === tierId);
  ensure(tiers.length > 0, "nothing to claim");
  give(player, take(state, track, tiers), GoodsReason.Reward);
  player.beforeCommit(sendPassChanges);
}

export function claimPass(player: Player, type: number): void {
  ensure(isRunning(player, type), "the pass does not run");
  const goods = takeAll(player, type, stateOf(player, type));
  ensure(goods.length > 0, "nothing to claim");
  give(player, mergeGoods(goods), GoodsReason.Reward);
  player.beforeCommit(sendPassChanges);
}

/** Whether the pack unlocks the present step of a pass that runs. */
export function isForSale(player: Player, pack: GiftPackTemp): boolean {
  const { p3: type = 0 } = pack;
  const state = stateOf(player, type);
  const step = stepOf(player, type, state);
  return isRunning(player, type) && activationOf(type, step) === pack && !state.bought.includes(step);
}

export function activate(player: Player, { p3: type = 0 }: GiftPackTemp): void {
  const state = stateOf(player, type);
  state.bought.push(stepOf(player, type, state));
  player.beforeCommit(sendPassChanges);
}

export function recordOf(player: Player, type: number): FLGPassVo {
  const state = stateOf(player, type);
  const step = stepOf(player, type, state);
  const { renews } = activationOf(type, step) ?? {};
  return {
    gos: state.free,
    gss: state.paid,
    wta: Number(isRunning(player, type)),
    nwtet: measureOf(player, type)?.endSecond?.(player),
    resetAt: renews && startOfNextPeriod(player, renews),
    step,
    value: standingOf(player, type, state),
    active: state.bought.includes(step),
  };
}

/** It runs every second, so whatever a pass measures reaches the client without further wiring. */
export function sendPassChanges(player: Player): void {
  if (!player.online) return;
  const told = reported.of(player);
  const records = PASS_TYPES.filter((type) => measureOf(player, type)).map((type) => [type, recordOf(player, type)]);
  const changed = records.filter(([type, record]) => told[Number(type)] !== JSON.stringify(record));
  if (changed.length === 0) return;
  for (const [type, record] of changed) told[Number(type)] = JSON.stringify(record);
  player.push(PassPush.records, Object.fromEntries(changed));
}

/** What was reached in a pass that has ended for good comes by mail. */
export function settlePasses(player: Player): void {
  for (const type of PASS_TYPES) {
    const end = measureOf(player, type)?.endSecond?.(player);
    if (end === undefined || player.second < end) continue;
    const state = stateOf(player, type);
    if (state.isSettled) continue;
    state.isSettled = true;
    mailUnclaimed(player, type, state);
  }
  player.beforeCommit(sendPassChanges);
}
