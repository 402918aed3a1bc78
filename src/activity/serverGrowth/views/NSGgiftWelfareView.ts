/*
 * Lists the gifts of one day that the player qualifies for, each with its price, its contents and
 * how many are left. The rows are built anew when purchases change and also when held goods
 * change, because the second decides whether a claim buys the gift or points out what is missing.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { page } from "@/widgets/theme";
import { NSGMsgProxy } from "../NSGMsgProxy";
import { giftLimit, giftPrice, NsgOffer, nsgGoods, nsgOffers } from "../rules";
import { dayHead } from "./dayHead";

const giftViewSkin = (day: number) =>
  skin("NSGgiftWelfareView", () => {
    const itemList = claimList();
    return { root: page(dayHead(day, 2), itemList), parts: { itemList } };
  });

/** The gifts of a day, which are bought with goods. */
export class NSGgiftWelfareView extends BaseUI<PartsOf<ReturnType<typeof giftViewSkin>>> {
  constructor(private readonly day: number) {
    super("NSGgiftWelfareView", giftViewSkin(day));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.NSG_INFO, ...HELD_COUNT_EVENTS], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Gifts whose conditions are not met are left out altogether, not shown as locked.
    const gifts = nsgOffers(NsgOffer.Gift, this.day).filter(PrivilegeHelp.isReachByTemp);
    this.parts.itemList.entries = gifts.map((gift) => this.describe(gift));
  }

  private describe(gift: PrivilegeTemp): ClaimEntry {
    const price = giftPrice(gift);
    // A limit of 3 with 1 bought leaves 2. The floor keeps a count above the limit, say after the
    // limit was lowered, from showing a negative number.
    const left = Math.max(0, giftLimit(gift) - App.nsg.getBuyCountByTypeAndId(this.day, gift.id));
    // A free gift is shown as a plain claim: no costs, no sale, and no label of a purchase on its
    // button.
    const isFree = price.count === 0;
    // Positive only when the player is short: a price of 100 with 30 held gives 70, with 150 held
    // it gives -50.
    const missing = price.count - App.goods.getCountByTId(price.tid);
    return {
      title: gift.desc ?? "",
      costs: isFree ? [] : [price],
      rewards: nsgGoods(gift),
      note: Language.getString("nsg_left", left),
      // What is not sold out keeps its place, be it affordable or not.
      state: claimStateOf(true, left === 0),
      sold: !isFree,
      claimKey: isFree ? undefined : "shop6",
      asksFirst: missing > 0,
      // When goods are short, the alert gets the missing amount, not the full price, and no
      // purchase is sent.
      claim: () => (missing > 0 ? OutputAlert.show(price.tid, missing) : NSGMsgProxy.sendBuyGift(gift.id)),
    };
  }
}
