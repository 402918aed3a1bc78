/*
 * Lets the player choose a friend, a kind of flower and a count, and sends them. `preData` has to
 * run before `initData`: it settles `uid`, which `initData` then looks for among the friends.
 * After that the selected flower drives the limit of the counter, and `send` checks everything
 * again at the tap.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, type PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FlowerMsgProxy } from "../FlowerMsgProxy";
import { flowerOf } from "../rules";
import { flowerSendSkin } from "./FlowerRankSendPop.skin";

/** Sends flowers to a friend. Opened by itself, it first says who sent some last. */
export class FlowerRankSendPop extends BasePopFrame<PartsOf<typeof flowerSendSkin>> {
  private readonly guard = new TapGuard();
  /**
   * The friend to select at first; 0 if neither the caller nor a gift names one.
   */
  private uid = 0;

  constructor() {
    super("FlowerRankSendPop", flowerSendSkin);
  }

  override preData(friend?: { uid: number }): void {
    // Gifts are looked at only if no friend was passed; `at(-1)` takes the last one and gives
    // `undefined` for an empty list.
    const gift = friend ? undefined : App.flower.getGift(App.funny.getFlowerMainVo())?.at(-1);
    this.uid = friend?.uid ?? gift?.uid ?? 0;
    const { thanksTxt } = this.parts;
    thanksTxt.visible = gift !== undefined;
    if (!gift) return;
    const flower = TemplateManager.getGoodsTempsById(gift.tid)?.name ?? "";
    const isFriend = App.friend.friendListInfo.friendlist.some(({ uid }) => uid === gift.uid);
    const thanks = isFriend ? "flower_thanks" : "flower_thanks_stranger";
    thanksTxt.richText = Language.getString(thanks, escapeMarkup(gift.name), flower, gift.count);
    // Reached only when thanks are shown, so opening the popup for a given friend does not mark
    // gifts as seen.
    FlowerMsgProxy.seen();
  }

  protected override initData(): void {
    const { friendList, noFriendTxt, flowerList, sendBtn } = this.parts;
    const friends = App.friend.friendListInfo.friendlist;
    // Gives -1 for someone who is not a friend. With a `uid` above 0 that leaves no one selected,
    // and `send` asks the player to pick.
    const wanted = friends.findIndex(({ uid }) => uid === this.uid);
    friendList.items = friends;
    // Thanks meant for a stranger must not go to the first friend in the list.
    friendList.selectedIndex = this.uid > 0 ? wanted : 0;
    friendList.scrollToIndex(friendList.selectedIndex);
    noFriendTxt.visible = friends.length === 0;
    flowerList.items = App.funny.getFlowerMainVo()?.bagList ?? [];
    flowerList.selectedIndex = 0;
    flowerList.on("change", this.updateCount, this);
    this.refreshOn([GEvent.GOODS_UPDATE], this.updateCount);
    this.onTap(sendBtn, this.send);
    this.updateCount();
  }

  private get flower(): number {
    const tier = this.parts.flowerList.selectedItem;
    return tier ? flowerOf(tier).tid : 0;
  }

  private updateCount(): void {
    const { counter } = this.parts;
    // The limit stays at 1 even with no flowers, so the button can still lead to where to get
    // them: 1 chosen minus 0 held makes 1 missing.
    counter.maxCount = Math.max(1, App.goods.getCountByTId(this.flower));
    counter.updateSelectedCount(counter.selectedCount);
  }

  private send(): void {
    const { friendList, counter } = this.parts;
    const friend = friendList.selectedItem;
    const { flower } = this;
    const missing = counter.selectedCount - App.goods.getCountByTId(flower);
    // The guard comes last, so a tap that ends in a tip or the sources does not use it up.
    if (!friend) showTip(friendList.items.length > 0 ? "flower_pick_friend" : "flower_no_friend");
    else if (missing > 0) OutputAlert.show(flower, missing);
    else if (this.guard.accept()) FlowerMsgProxy.send(friend.uid, flower, counter.selectedCount);
  }
}
