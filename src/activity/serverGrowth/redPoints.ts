/*
 * Decides when the first days of a server call for attention. Three checks, for goals, gifts and
 * the group buy, each look at today's offers through `App.nsg` and the rules, and `nsgDot` joins
 * them into the dot of the bar button. `nsgChecks` hands them on to `RedPointUtils`, where the
 * tabs of the frame find them.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { asNumbers } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { canOrder } from "@/core/player/charging";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { DateUtil } from "@/core/utils/DateUtil";
import { isClaimable } from "@/guide/task/TaskRecord";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { giftLimit, giftPrice, groupBuyPrice, isThemeDayOpen, NsgOffer, nsgOffers } from "./rules";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** From this VIP grade on, the day's group buy calls for attention until the player has seen it. */
    THEMEDAY_SVIP_GRADE: number;
  }
}

/**
 * Whatever the checks read should have its event here, as the dots are told to look again by this
 * list. The counts of held goods belong to it because a bargain depends on what the player can
 * pay.
 */
export const NSG_EVENTS = [GEvent.NSG_INFO, GEvent.NSG_FAKEINFO, GEvent.TASK_NSG_UPDATE, ...HELD_COUNT_EVENTS];

/** Gifts of these kinds call for attention. */
const BARGAINS = [0, 10];

/**
 * Only the first number of `p4` counts: one that starts with 10 is a bargain, one that starts with
 * 3 is not. An empty list gives -1, which is no bargain either.
 */
const isBargain = ({ p4 }: PrivilegeTemp): boolean => p4 !== undefined && BARGAINS.includes(asNumbers(p4)[0] ?? -1);

const today = () => DateUtil.openServerDay();
const isOver = () => !isThemeDayOpen(today(), today());

/** Whether one of today's bargains can be paid for. */
function getNsgGiftWelfatePoint(): boolean {
  if (isOver()) return false;
  const day = today();
  return nsgOffers(NsgOffer.Gift, day).some((gift) => {
    const isOffered = isBargain(gift) && PrivilegeHelp.isReachByTemp(gift);
    const { tid, count } = giftPrice(gift);
    const isLeft = App.nsg.getBuyCountByTypeAndId(day, gift.id) < giftLimit(gift);
    // A price of 20 with 20 held is enough. A price of 0 is met by any holding, so a free bargain
    // keeps the dot until its limit is used up.
    return isOffered && isLeft && App.goods.getCountByTId(tid) >= count;
  });
}

/** Whether today's group buy has something to give, or has not been looked at. */
function getNsgTeamWelfarePoint(): boolean {
  if (isOver()) return false;
  const day = today();
  const { nsg, vip } = App;
  const isOffered = nsgOffers(NsgOffer.GroupBuy, day).some((pack) => canOrder(groupBuyPrice(pack)));
  const isInvited = vip.svipGrade >= StaticData.THEMEDAY_SVIP_GRADE && isOffered;
  // Joining or looking silences this invitation only. A team gift that can be claimed still lights
  // the dot through the line below.
  if (isInvited && !nsg.getTeamDBStatus(day) && !nsg.isTeamViewTouch) return true;
  return nsgOffers(NsgOffer.TeamGift, day).some((gift) => nsg.getTeamGiftCanRecive(day, gift));
}

export const getNsgTaskPoint = (day = today()): boolean => App.nsg.getTaskLineBuyType(day).some(isClaimable);

export const nsgDot = dotOfChecks(
  [() => getNsgTaskPoint(), getNsgGiftWelfatePoint, getNsgTeamWelfarePoint],
  NSG_EVENTS,
);

export const nsgChecks = { getNsgGiftWelfatePoint, getNsgTeamWelfarePoint, getNsgRedPoint: nsgDot.check };
