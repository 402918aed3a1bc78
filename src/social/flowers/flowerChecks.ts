import { App } from "@/core/App";
import { flowerOf } from "./rules";

/** Whether the event runs, and the player has flowers and a friend to send them to. */
const checkFlowerSendPR = (): boolean => {
  const event = App.funny.getFlowerMainVo();
  const hasFlowers = event?.bagList.some((tier) => App.goods.getCountByTId(flowerOf(tier).tid) > 0);
  return Boolean(event?.isProcessing && hasFlowers) && App.friend.friendListInfo.friendlist.length > 0;
};

export const flowerChecks = { checkFlowerSendPR };
