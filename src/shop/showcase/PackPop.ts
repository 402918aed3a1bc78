/*
 * Fills an offer window from a gift pack's row and leaves both the look of the buy button and what
 * a press does to one PackAction. Pack updates and changes in held goods redraw the view, since
 * either can alter what the button should offer.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { PackAction } from "../packs/PackAction";
import { FOR_MONEY } from "../packs/rules";
import { OfferPop, type OfferTexts } from "./OfferPop";

/** The window of one or more gift packs. */
export abstract class PackPop extends OfferPop<GiftPackTemp> {
  protected readonly action = new PackAction(this.parts.buyBtn, this.parts.getImg);

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, ...HELD_COUNT_EVENTS], this.updateView);
  }

  protected describe({ preview = "", desc, buytype = FOR_MONEY, p2, p3 }: GiftPackTemp): OfferTexts {
    // Only a pack sold for money has `p2` read as its former price. A row without `buytype` counts
    // as such a pack; any other type shows no former price.
    const formerPrice = buytype === FOR_MONEY ? p2 : undefined;
    return { rewards: App.goods.getGoodsListByPreId(preview), desc, rebate: p3, formerPrice };
  }

  protected showAction(pack: GiftPackTemp): void {
    this.action.show(pack);
  }

  protected act(pack: GiftPackTemp): void {
    this.action.run(pack);
  }
}
