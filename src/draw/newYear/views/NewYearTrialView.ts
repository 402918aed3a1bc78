/*
 * Supplies the shared trial page with the tasks, picture, talk text, end time and reward boxes of
 * the new-year event. What may change while the game runs is passed as functions, so it is read
 * when the page needs it.
 */
import { EditionTrialView } from "@/activity/editions/views/EditionTrialView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { TaskType } from "@/guide/task/protocol";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { editionPicture } from "../newYearArt";
import { giftRows, NewYearGifts, needOf } from "../rules";

/** Tasks, whose end opens the camp. */
export class NewYearTrialView extends EditionTrialView {
  constructor() {
    super("NewYearTrialView", {
      event: App.newyear,
      taskType: TaskType.NewYearTrial,
      events: [GEvent.TASK_NEW_YEAR_TRIAL, GEvent.NEW_YEAR],
      picture: () => editionPicture("herald"),
      talkKey: () => `newyear1_${App.newyear.currCount}`,
      endSecond: () => App.newyear.getEndTime(),
      // The boxes are gift packs, so their claimed state is looked up by mastype and tid, and a
      // claim is a ticket purchase.
      rewards: () =>
        giftRows(NewYearGifts.Trial).map((gift) => ({
          need: needOf(gift),
          goods: previewGoods(gift.preview),
          isClaimed: App.directBuy.getGoodPackageStatus(gift.mastype, gift.tid),
          claim: () => DirectBuyMsgProxy.buyGoodPackageWithTicket(gift.tid),
        })),
    });
  }
}
