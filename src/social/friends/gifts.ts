import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { GiftRow } from "./rules";

/** Whether the player holds the gift and may still send one today. */
export const canSendGift = ([tid, taken]: GiftRow): boolean =>
  App.friend.giftsLeft > 0 && App.goods.getCountByTId(tid) >= taken;

export const canSendSomeGift = (): boolean => StaticData.FRIEND_GIFTS.some(canSendGift);
