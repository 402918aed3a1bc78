import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { GiftRow } from "./rules";

/** Whether the player holds the gift and may still send one today. */
export const canSendGift = ([tid, taken]: GiftRow): boolean =>
  App.friend.giftsLeft > 0 && App.goods.getCountByTId(tid) >= taken;

/** Whether an event rewards gifts for friends, and the player has one to give. */
export const isGiftWanted = (): boolean =>
  App.funny.getHolidayGiftVo() !== undefined &&
  App.friend.friendListInfo.friendlist.length > 0 &&
  StaticData.FRIEND_GIFTS.some(canSendGift);

/** The same for flowers. */
export const isFlowerWanted = (): boolean => RedPointUtils.checkFlowerSendPR();

/** The dot of the list of friends. */
export const presentsDot: RedDot = {
  check: () => isGiftWanted() || isFlowerWanted(),
  events: [GEvent.FRIEND_LIST, GEvent.FUNNY_TEMP_UPDATE, GEvent.GOODS_UPDATE, GEvent.FRIEND_SENDGIFT_COUNT],
};
