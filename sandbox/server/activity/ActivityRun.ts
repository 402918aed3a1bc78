import { dayOf, type Features, found, type Player, playerRecord, SECOND } from "@sandbox/server/runtime";
import {
  type ActivityData,
  type ActivityDefinition,
  type ActivityProgress,
  FunnyCondVo,
  type TierDefinition,
  TierStatus,
} from "@/activity/model/protocol";
import { type CondJudge, firstUnmet, isClaimedOut, tierStatus } from "@/activity/model/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { conditionTest } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf } from "../core/player/profile";
import { sendMail } from "../social/mail/mail";
import type { ActivityKind, Carried } from "./ActivityKind";
import { type ActivityRow, roundOf } from "./schedule";

export interface RunState {
  /** The round, or the day of an activity that starts afresh daily. */
  period: string;
  actData: ActivityData;
  /** By tier id. */
  claims: Record<number, number>;
  purchases: Record<number, number>;
  loginDays: number;
  lastLoginDay: number;
  /** The player has paid while it was on. */
  hasPaid?: true;
}

/** It is shared, so it stays as it is. */
export interface Tier extends Readonly<TierDefinition> {
  readonly condition: Readonly<FunnyCondVo>;
  readonly haveGet: number;
}

const states = playerRecord("activities", (): Record<number, RunState> => ({}));
/** By type, as the rounds of an activity may have a row each. */
const carried = playerRecord("activitiesCarried", (): Record<number, Carried> => ({}));

/** One player's part in the present round of one activity. It lives for one transaction. */
export class ActivityRun {
  readonly kind: ActivityKind;

  private constructor(
    readonly player: Player,
    readonly activity: ActivityDefinition,
  ) {
    this.kind = kindOf(player, activity.type);
  }

  /** The activities that are present now. */
  static all(player: Player): ActivityRun[] {
    return ActivityRun.of(player, TemplateManager.getRows("funnytemp"));
  }

  /** Those among them that are open to the player. */
  static seen(player: Player): ActivityRun[] {
    const rows = TemplateManager.getRows("funnytemp").filter((row) => !isUnseen(player, row));
    return ActivityRun.of(player, rows);
  }

  /** The present activities of a type. */
  static ofType(player: Player, wanted: number): ActivityRun[] {
    const rows = TemplateManager.getRows("funnytemp").filter(({ type }) => type === wanted);
    return ActivityRun.of(player, rows);
  }

  /** The first of these types that is on now. One that only lingers is not. */
  static running(player: Player, ...types: number[]): ActivityRun | undefined {
    return types.flatMap((type) => ActivityRun.ofType(player, type)).find(({ isProcessing }) => isProcessing);
  }

  /** The present activities in which the player has had a part since they began. */
  static joined(player: Player): ActivityRun[] {
    const known = states.of(player);
    return ActivityRun.all(player).filter(({ activity }) => known[activity.id]?.period === periodOf(player, activity));
  }

  /** Whether a player has paid in this round of an activity, wherever he was then. */
  static hasPaid(player: Player, activity: ActivityDefinition): boolean {
    const state = states.of(player)[activity.id];
    return state?.hasPaid === true && state.period === periodOf(player, activity);
  }

  private static of(player: Player, rows: readonly ActivityRow[]): ActivityRun[] {
    return rows.flatMap((row) => {
      const activity = roundOf(player.world, row);
      return activity?.isExist ? [new ActivityRun(player, activity)] : [];
    });
  }

  /** Ends the player's part in whatever is over. What was earned there but not taken comes by mail. */
  static settle(player: Player): void {
    const all = states.of(player);
    const over = TemplateManager.getRows("funnytemp").flatMap((row) => {
      const state = all[row.id];
      const round = state && roundOf(player.world, row);
      if (!state || (round?.isExist && state.period === periodOf(player, round))) return [];
      delete all[row.id];
      if (isUnseen(player, row) && !state.hasPaid) return [];
      return [{ activity: row, state, kind: kindOf(player, row.type) }];
    });
    for (const { activity, state, kind } of over) {
      const score = kind.untakenScore?.(activity, state);
      for (const other of over) if (other.activity.type === score?.type) other.state.actData.p1 += score.points;
    }
    // Several may be parts of one event, and go by its name.
    const letters = new Map<string, GoodsAmount[]>();
    for (const { activity, state, kind } of over) {
      const { describe = "" } = activity;
      letters.set(describe, [...(letters.get(describe) ?? []), ...kind.untaken(activity, state, player)]);
      if (kind.carried) carried.of(player)[activity.type] = kind.carried(activity, state);
    }
    for (const [name, goods] of letters) {
      if (goods.length > 0) sendMail(player, { key: "activity_pack", args: [name], goods });
    }
  }

  /** Change it in place. */
  get state(): RunState {
    const { id } = this.activity;
    const period = periodOf(this.player, this.activity);
    const all = states.of(this.player);
    if (all[id] && all[id].period !== period) ActivityRun.settle(this.player);
    all[id] ??= freshState(period, carried.of(this.player)[this.activity.type]);
    return all[id];
  }

  /** Afterwards nothing more is counted, though tiers can be claimed for as long as the activity lingers. */
  get isProcessing(): boolean {
    return this.player.now < this.activity.showEnd * SECOND;
  }

  get tiers(): Tier[] {
    const { claims } = this.state;
    return this.activity.bagList.map((definition) => tierOf(definition, claims[definition.id] ?? 0));
  }

  progressOf(tier: Tier): number {
    return this.kind.progress?.(this, tier) ?? this.state.actData.p1;
  }

  /** Whether the activity's open conditions and the tier's extra ones hold. */
  isOffered(tier: Tier): boolean {
    const conditions = `${this.activity.openCondition ?? ""}|${tier.condition.p8}`;
    return !firstUnmet(conditions, judgeOf(this.player), this.state.actData.p1);
  }

  statusOf(tier: Tier, progress = this.progressOf(tier)): TierStatus {
    return tierStatus(tier, progress >= tier.totalFinish && this.isOffered(tier));
  }

  /** Gives a claimable tier's rewards so many times, or refuses. */
  claim(tier: Tier, count = 1): void {
    if (tier.haveGet + count > tier.totalGet) refuseWithTip("tier_claimed");
    if (this.statusOf(tier) !== TierStatus.Claimable) refuseWithTip("funny2");
    this.state.claims[tier.id] = tier.haveGet + count;
    const rewards = tier.rewardList.map((reward) => ({ tid: reward.tempId, count: reward.count * count }));
    give(this.player, rewards, GoodsReason.Reward);
  }

  report(): ActivityProgress {
    const tiers = this.tiers.map((tier) => {
      const { id, haveGet, totalFinish } = tier;
      const progress = this.progressOf(tier);
      return { id, haveGet, haveFinish: Math.min(progress, totalFinish), status: this.statusOf(tier, progress) };
    });
    return { id: this.activity.id, actData: this.state.actData, tiers, ...this.kind.report?.(this) };
  }
}

/** For what can be done only while an activity is on. */
export const ensureRunning = (run: ActivityRun | undefined): ActivityRun =>
  run?.isProcessing ? run : refuseWithTip("public035");

/** Nobody takes part yet, nor is written to about it, though payments count for it all the same. */
export const isUnseen = (player: Player, { opensAt = 0 }: ActivityRow): boolean => profileOf(player).chapter < opensAt;

const kindsIn = (list: Features["list"]): Record<number, ActivityKind> =>
  Object.assign({}, ...list.map(({ activityKinds }) => activityKinds).reverse());

/** Every second asks for each activity's. */
const kindOf = ({ world }: Player, type: number): ActivityKind =>
  found(world.features.derive(kindsIn)[type], `no feature has activities of type ${type}`);

/** A type that no feature knows would lose what players have earned there. */
export function checkKinds(features: Features): void {
  const kinds = features.derive(kindsIn);
  const unknown = TemplateManager.getRows("funnytemp").filter(({ type }) => !kinds[type]);
  const names = unknown.map(({ type, describe }) => `${type} (${describe})`);
  if (names.length > 0) throw new Error(`No feature lists these types in its activityKinds: ${names.join(", ")}`);
}

const lastTiers = new WeakMap<TierDefinition, Tier>();

/** Every second asks for each tier, and its count seldom changes. */
function tierOf(definition: TierDefinition, haveGet: number): Tier {
  const last = lastTiers.get(definition);
  if (last?.haveGet === haveGet) return last;
  // With all that its table leaves out.
  const condition = last?.condition ?? { ...new FunnyCondVo(), ...definition.conditionList[0] };
  const tier = { ...definition, condition, haveGet };
  lastTiers.set(definition, tier);
  return tier;
}

const periodOf = ({ now }: Player, { restType, round }: ActivityDefinition): string =>
  restType ? `day ${dayOf(now)}` : `round ${round}`;

function freshState(period: string, { actData, claims }: Carried = {}): RunState {
  return {
    period,
    actData: { p1: 0, p2: 0, p3: 0, p4: 0, p5: {}, ...structuredClone(actData) },
    claims: { ...claims },
    purchases: {},
    loginDays: 0,
    lastLoginDay: 0,
  };
}

function judgeOf(player: Player): CondJudge {
  return {
    reached: conditionTest(player),
    isClaimedOut(activityId) {
      const run = ActivityRun.all(player).find(({ activity }) => activity.id === activityId);
      return run?.tiers.every(isClaimedOut) ?? true;
    },
  };
}
