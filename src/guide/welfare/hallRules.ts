import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { MINUTE_SECONDS } from "@/core/time/units";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import type { HallInfo } from "./protocol";
import { stageBit } from "./rules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The minutes of play within a day that each reward takes, ascending. */
    ONLINE_AWARD_MINUTES: number[];
  }
}
ConfigManager.instance.define("ONLINE_AWARD_MINUTES", asNumbers);

export const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** One reward of a row of rewards. */
export interface HallStep {
  target: number;
  goods: GoodsAmount[];
  state: ClaimState;
}

export type HallTrack = "login" | "online" | "weekly" | "recharge";

export const stepPreviewKey = (track: HallTrack, index: number): string => `hall_${track}_${index}`;

export const onlineMinutes = (): number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.ONLINE_AWARD_MINUTES) ?? [];

/** @param claimed Bit i is set once step i is claimed. */
export function stepsOf(track: HallTrack, targets: readonly number[], progress: number, claimed: number): HallStep[] {
  return targets.map((target, index) => ({
    target,
    goods: previewGoods(stepPreviewKey(track, index)),
    state: claimStateOf(progress >= target, (claimed & stageBit(index)) !== 0),
  }));
}

export const isWaiting = ({ state }: HallStep): boolean => state === ClaimState.Claimable;

export const loginSteps = ({ logindays, loginaward }: HallInfo) => stepsOf("login", WEEK, logindays, loginaward);

export const onlineSteps = ({ onlinetime, onlineaward }: Pick<HallInfo, "onlinetime" | "onlineaward">) =>
  stepsOf("online", onlineMinutes(), onlinetime / MINUTE_SECONDS, onlineaward);

/** A card's days are claimed in order, one a day. A missed day loses nothing. */
export function weeklySteps({ isWeeklyCard, weekDay, receive }: HallInfo): HallStep[] {
  const reached = weekDay + Number(isWeeklyCard && !receive);
  return stepsOf("weekly", WEEK, reached, stageBit(weekDay) - 1);
}
