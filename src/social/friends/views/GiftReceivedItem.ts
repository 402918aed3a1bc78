/*
 * Shows a gift received, with its sender, its time and a button to return it. The button sends
 * nothing itself: it opens the gift popup for the sender, where a gift is chosen. The row is
 * refreshed on changes of the friend list and the send count, because both decide about the
 * button.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, escapeMarkup, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton } from "@/widgets/theme";
import { absenceText } from "../absenceText";
import type { GiftReceived } from "../protocol";

const giftReceivedSkin = skin("GiftReceivedItem", () => {
  const goodsCell = goodsItem({ showNumTxt: false });
  const wordsTxt = bodyText();
  const timeTxt = caption();
  const returnBtn = smallPrimaryButton("friend_return");
  return {
    root: rowPlate(goodsCell, column({ flex: 1 }, wordsTxt, timeTxt), returnBtn),
    parts: { goodsCell, wordsTxt, timeTxt, returnBtn },
  };
});

/** A gift that somebody has sent, with the way to return it. */
export class GiftReceivedItem extends BaseItemRenderer<GiftReceived, PartsOf<typeof giftReceivedSkin>> {
  constructor() {
    super(giftReceivedSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.returnBtn, () => {
      // The popup needs a friend, and the list may have changed since the row was drawn, so the
      // sender is looked up at the tap. If there is none, nothing opens.
      const friend = this.data && App.friend.getFriend(this.data.uid);
      if (friend) void App.ui.showPopup("FriendGiftPop", friend);
    });
    this.refreshOn([GEvent.FRIEND_LIST, GEvent.FRIEND_SENDGIFT_COUNT]);
  }

  protected override dataChanged({ uid, name, tid, time }: GiftReceived): void {
    const { goodsCell, wordsTxt, timeTxt, returnBtn } = this.parts;
    const gift = new GoodsInfo(tid);
    goodsCell.data = gift;
    wordsTxt.richText = Language.getString("friend_gift_from", escapeMarkup(name), gift.templateInfo?.name ?? "");
    timeTxt.text = absenceText(time);
    // The button is hidden if the sender is no friend, but only disabled if the sender is one and
    // no gifts are left.
    returnBtn.set({ visible: App.friend.checkIsFriend(uid), enabled: App.friend.giftsLeft > 0 });
  }
}
