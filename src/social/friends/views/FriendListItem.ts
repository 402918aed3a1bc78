/*
 * Extends the person row to a friend's row with favor, a relation mark and buttons for gifts,
 * flowers and more options. The base class fills in the person first, then this class adds what
 * only a friend has. The buttons act outside the row: two open popups, and the third dispatches an
 * event that the frame answers with its menu. The gift and flower buttons have small refreshes of
 * their own, so their events need not redraw the whole row.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ChatVO } from "../../chat/ChatVO";
import { friendArt } from "../friendArt";
import { isFlowerWanted, isGiftWanted, presentsDot } from "../gifts";
import type { FriendEntry } from "../protocol";
import { PersonItem } from "./PersonItem";

/** A friend. */
export class FriendListItem extends PersonItem<FriendEntry> {
  protected override initView(): void {
    super.initView();
    const { favorTxt, giftBtn, funBtn } = this.parts;
    // The base has just hidden all optional parts, so this must follow its initView. The flower
    // button is left out because refreshFlower decides on it.
    favorTxt.visible = giftBtn.visible = funBtn.visible = true;
  }

  protected override initEvent(): void {
    super.initEvent();
    const { giftBtn, flowerBtn, funBtn } = this.parts;
    this.onTap(giftBtn, () => this.data && App.ui.showPopup("FriendGiftPop", this.data));
    this.onTap(flowerBtn, () => SwitchHelps.openFlowerSendPop(this.data));
    // The stage position of the tap goes along to tell where the menu belongs. The friend is
    // passed as a ChatVO, with cap given once more as fcap.
    this.onTap(funBtn, ({ stageX: x, stageY: y }) => {
      if (this.data)
        DispatcherManager.dispatch(GEvent.PLAYEROPTION, { x, y }, ChatVO.of({ ...this.data, fcap: this.data.cap }));
    });
    // Both dots are checked on the same events as the dot of the friends tab, so they change
    // together with it.
    bindRedPoint(giftBtn, isGiftWanted, presentsDot.events);
    bindRedPoint(flowerBtn, isFlowerWanted, presentsDot.events);
    this.refreshOn([GEvent.FRIEND_SENDGIFT_COUNT], this.refreshGift);
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], this.refreshFlower);
  }

  protected override dataChanged(friend: FriendEntry): void {
    super.dataChanged(friend);
    const { relationImg, favorTxt } = this.parts;
    relationImg.set({ visible: true, source: friendArt(relationMark(friend)) });
    favorTxt.text = Language.getString("friend_favor", friend.favor);
    this.refreshGift();
    this.refreshFlower();
  }

  private refreshGift(): void {
    this.parts.giftBtn.enabled = App.friend.giftsLeft > 0;
  }

  private refreshFlower(): void {
    this.parts.flowerBtn.visible = App.funny.getFlowerMainVo() !== undefined;
  }
}

/** The player is on the other's list, the other on the player's, or both. */
function relationMark({ s1, s2 }: FriendEntry) {
  // With neither flag set, the result is friend_icon1, the same as for s2 alone.
  if (s1 && s2) return "friend_icon3";
  return s1 ? "friend_icon2" : "friend_icon1";
}
