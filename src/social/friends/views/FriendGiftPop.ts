/*
 * Offers the gifts for one friend. preData keeps the uid and pairs it with each row of
 * FRIEND_GIFTS, so a list item can send without asking the popup. It has to come before initData,
 * whose updateView looks the friend up by that uid.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, type PartsOf } from "@/engine";
import type { FriendEntry } from "../protocol";
import { friendGiftPopSkin } from "./FriendGiftPop.skin";

/** The gifts that a friend can be sent. */
export class FriendGiftPop extends BasePopFrame<PartsOf<typeof friendGiftPopSkin>> {
  private uid = 0;

  constructor() {
    super("FriendGiftPop", friendGiftPopSkin);
  }

  override preData({ uid }: Pick<FriendEntry, "uid">): void {
    this.uid = uid;
    this.parts.giftList.items = StaticData.FRIEND_GIFTS.map((data) => ({ uid, data }));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FRIEND_LIST, GEvent.FRIEND_SENDGIFT_COUNT], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { toTxt, leftTxt } = this.parts;
    // Looked up anew at each refresh, so the favor follows the friend list. If the friend is gone
    // from it, the name is empty and the favor 0.
    const { name = "", favor = 0 } = App.friend.getFriend(this.uid) ?? {};
    toTxt.richText = Language.getString("friend_gift_to", escapeMarkup(name), favor);
    leftTxt.text = Language.getString("friend_gifts_left", App.friend.giftsLeft);
  }
}
