import { ACTIVITY_EVENTS, activityRedPoint } from "@/activity/frame/activityRedPoint";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { flowerOf } from "./rules";

/** Whether the event runs, and the player has flowers and a friend to send them to. */
const checkFlowerSendPR = (): boolean => {
  const event = App.funny.getFlowerMainVo();
  const hasFlowers = event?.bagList.some((tier) => App.goods.getCountByTId(flowerOf(tier).tid) > 0);
  return Boolean(event?.isProcessing && hasFlowers) && App.friend.friendListInfo.friendlist.length > 0;
};

/** Whether a gift, a target or a task of the event can be claimed. */
const checkFlowerGigtdPR = (): boolean => App.funny.flowerGifts.some(activityRedPoint);

export const flowerChecks = { checkFlowerSendPR, checkFlowerGigtdPR };

export const sendDot: RedDot = {
  check: checkFlowerSendPR,
  events: [GEvent.GOODS_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.FRIEND_LIST],
};
export const giftsDot: RedDot = { check: checkFlowerGigtdPR, events: ACTIVITY_EVENTS };

/** What both lists lead to. */
export const flowerDot = anyDot(sendDot, giftsDot);
