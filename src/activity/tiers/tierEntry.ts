import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import { roadTo } from "@/widgets/links/roadTo";
import { colors, cssColor } from "@/widgets/theme";
import { activityPageOf } from "../frame/activityPages";
import { hasTrait } from "../model/activityTraits";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { FunnyMsgProxy } from "../model/FunnyMsgProxy";
import { TierStatus } from "../model/protocol";

const STATES = {
  [TierStatus.Unmet]: ClaimState.Unreached,
  [TierStatus.Claimable]: ClaimState.Claimable,
  [TierStatus.Claimed]: ClaimState.Claimed,
};

/** How a tier reads as a claim row. A page of its own spreads this and replaces what differs. */
export function tierEntry(tier: FunnyBagVo): ClaimEntry {
  if (hasTrait(tier.funnyType, "collection")) return exchangeEntry(tier);
  return hasTrait(tier.funnyType, "priced") ? pricedEntry(tier) : rewardEntry(tier);
}

function rewardEntry(tier: FunnyBagVo): ClaimEntry {
  const { haveFinish, totalFinish, totalGet } = tier;
  const grade = gradeNeeded(tier);
  const lacksGrade = App.vip.svipGrade < grade;
  return {
    state: STATES[tier.status],
    title: `${tier.bagTitle}${grade ? gradeTitle(grade) : ""}`,
    rewards: tier.rewardGoodsList,
    progress:
      totalFinish > 1 && !lacksGrade && !hasTrait(tier.funnyType, "online") ? [haveFinish, totalFinish] : undefined,
    note: totalGet > 1 ? remainingText("shop80", tier) : undefined,
    ...roadOf(tier.funnyType),
    ...(lacksGrade && canComeOften(tier) && { go: () => SwitchHelps.openVip(), goKey: "vippre1" }),
    ...(hasTrait(tier.funnyType, "dayWindow") && { reason: windowText(tier) }),
    claim: () => claimTier(tier),
  };
}

/** Between two feasts one of them is over, and the other has yet to begin. */
function windowText(tier: FunnyBagVo): string {
  const hasBegun = App.clock.todaySecond >= (tier.getConditionInfo()?.p1 ?? 0);
  return Language.getString(hasBegun ? "time_over" : "not_begun");
}

/** The way to the unreached tiers of an activity type, if there is one. */
export function roadOf(type: number): Pick<ClaimEntry, "go" | "goKey" | "reason"> {
  const { goTo } = activityPageOf(type);
  if (typeof goTo === "function") return { go: goTo };
  if (goTo) return roadTo(goTo);
  return hasTrait(type, "recharge") ? { go: () => SwitchHelps.openRecharge(), goKey: "activity_charge" } : {};
}

function exchangeEntry(tier: FunnyBagVo): ClaimEntry {
  return {
    state: STATES[tier.status],
    title: tier.bagTitle,
    costs: tier.getConditionGoods(),
    rewards: tier.rewardGoodsList.slice(0, 1),
    note: remainingText("shop79", tier),
    claimKey: "funny109",
    reason: Language.getString("goods_missing"),
    sold: true,
    asksFirst: true,
    claim: () => void App.ui.showPopup("FunnyExchangeBuyFrame", tier),
  };
}

/** Goods for a currency, of which any number can be bought. */
export function pricedEntry(tier: FunnyBagVo): ClaimEntry {
  const { p1: tid = 0, p3: count = 0 } = tier.getConditionInfo() ?? {};
  return {
    ...exchangeEntry(tier),
    costs: [{ tid, count }],
    note: remainingText("shop80", tier),
    claimKey: "activity_buy",
    claim: () => void App.ui.showPopup("DiscountBuyFrame", tier),
  };
}

function claimTier(tier: FunnyBagVo): void {
  if (App.vip.svipGrade < gradeNeeded(tier)) SwitchHelps.openVip();
  else if (tier.status === TierStatus.Unmet) showTip("funny2");
  else FunnyMsgProxy.sendReceiveReward(tier.id);
}

/** Login gifts may ask for a VIP grade. */
function gradeNeeded(tier: FunnyBagVo): number {
  return hasTrait(tier.funnyType, "loginGift") ? (tier.getConditionInfo()?.p1 ?? 0) : 0;
}

/** Whether enough days are left for a login gift. Nobody should raise a VIP grade for one that has been missed. */
function canComeOften({ activity, totalFinish }: FunnyBagVo): boolean {
  const daysLeft = Math.max(0, Math.floor((activity.showEnd - App.clock.serverSecond) / DAY_SECONDS));
  return activity.p2 + daysLeft >= totalFinish;
}

/** Goods and VIP grades are the player's own, and can be come by for as long as the tier can be claimed. */
export function outlastsCount(tier: FunnyBagVo): boolean {
  const lacksOnlyGrade = App.vip.svipGrade < gradeNeeded(tier) && tier.activity.p2 >= tier.totalFinish;
  return hasTrait(tier.funnyType, "collection") || lacksOnlyGrade;
}

/** Asks for a VIP grade, and tells how far the player is. */
export function gradeTitle(grade: number): string {
  const { svipGrade } = App.vip;
  const color = cssColor(svipGrade >= grade ? colors.gain : colors.warning);
  const levels = [svipGrade, grade].map((each) => StringUtil.getVipLv(each, grade > TOP_VIP_GRADE));
  return Language.getString("funnyTitle10015_6", StringUtil.getVipStr(grade), color, ...levels);
}

function remainingText(key: string, { totalGet, haveGet }: FunnyBagVo): string {
  const remaining = totalGet - haveGet;
  return Language.getString(key, cssColor(remaining > 0 ? colors.gain : colors.warning), remaining, totalGet);
}
