/*
 * Shows one gift that a friend can be sent, with the favor and goods it brings and how many the
 * player holds. The row is filled from the gift's tuple and refreshed when goods or the send count
 * change. A tap ends in sendGift, which either sends the gift or shows an alert about the goods
 * still missing.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, gainText, heading, RED_DOT, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { canSendGift } from "../gifts";
import type { GiftRow } from "../rules";

/** A gift for one friend. */
export interface GiftOffer {
  /** The friend. */
  uid: number;
  data: GiftRow;
}

const friendGiftSkin = skin("FriendGiftItem", () => {
  const goodsCell = goodsItem({ showNumTxt: false });
  const nameTxt = heading();
  const favorTxt = gainText();
  const goodsIcon = smallIcon();
  const goodsCountTxt = gainText();
  const countTxt = caption();
  const sendBtn = smallPrimaryButton("friend_gift");
  const gains = row({ gap: spacing.xs }, favorTxt, goodsIcon, goodsCountTxt);
  return {
    root: rowPlate(goodsCell, column({ flex: 1, gap: 2 }, row(nameTxt), gains, row(countTxt)), sendBtn),
    parts: { goodsCell, nameTxt, favorTxt, goodsIcon, goodsCountTxt, countTxt, sendBtn },
  };
});

export class FriendGiftItem extends BaseItemRenderer<GiftOffer, PartsOf<typeof friendGiftSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super(friendGiftSkin);
  }

  protected override initEvent(): void {
    // The data is checked before the guard is asked, so a tap on a row without data does not use
    // the guard up.
    this.onTap(this.parts.sendBtn, () => this.data && this.guard.accept() && sendGift(this.data));
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.FRIEND_SENDGIFT_COUNT]);
  }

  protected override dataChanged({ data }: GiftOffer): void {
    // The second entry, how many goods one gift takes, is skipped here; sendGift reads it.
    const [tid, , favor, bonusTid, bonusCount] = data;
    const { goodsCell, nameTxt, favorTxt, goodsIcon, goodsCountTxt, countTxt, sendBtn } = this.parts;
    const gift = new GoodsInfo(tid);
    const held = App.goods.getCountByTId(tid);
    goodsCell.data = gift;
    nameTxt.text = gift.templateInfo?.name ?? "";
    favorTxt.text = Language.getString("friend_favor_gain", favor);
    goodsIcon.goodsTid = bonusTid;
    goodsCountTxt.text = `+${StringUtil.formatNumber_4(bonusCount)}`;
    countTxt.richText = Language.getString(held > 0 ? "friend15" : "friend16", held);
    // Only the gifts left decide whether the button works. Too few goods must not disable it,
    // since the tap is then what brings up the alert in sendGift.
    sendBtn.set({ enabled: App.friend.giftsLeft > 0, icon: canSendGift(data) ? RED_DOT : "" });
  }
}

function sendGift({ uid, data: [tid, taken] }: GiftOffer): void {
  // If a gift takes 5 and 3 are held, 2 are missing and the alert asks for 2. With 5 or more held
  // the result is zero or less, and the gift is sent.
  const missing = taken - App.goods.getCountByTId(tid);
  if (missing > 0) OutputAlert.show(tid, missing);
  else FriendMsgProxy.sendGift(uid, tid);
}
