/*
 * Shows some goods, how many are held and a link for each place that yields them. `preData` fills
 * the pop-up once, and afterwards only the held count is refreshed. A chosen link comes back as
 * the `OUTPUT_CLOSE` event, on which the pop-up closes itself before the jump is made.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { hasUnfinished, type JumpIconData } from "@/widgets/items/jumpChoice";
import { qualityColor } from "../theme";
import { goodsSourcePopSkin } from "./GoodsSourcePop.skin";
import { isChargingOpen } from "./OutputAlert";
import { OutputItem } from "./OutputItem";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What helps with whatever is missing, for as long as the player has yet to take it up. */
    SOURCE_OFFER: JumpIconData;
  }
}

/** The pop-up of `OutputAlert`: the places where some goods can be had, each a link. */
export class GoodsSourcePop extends BasePopFrame<PartsOf<typeof goodsSourcePopSkin>> {
  private goodsId = 0;

  constructor() {
    super("OutputAlert", goodsSourcePopSkin);
  }

  override preData(goodsId: number): void {
    const { goodsItem, nameTxt, heldTxt, offerList, jumpGroup, outstrTxt } = this.parts;
    const goods = new GoodsInfo(goodsId, 1);
    const jumpIds = TaskHelp.sourcesOf(goods.templateInfo);
    goodsItem.data = goods;
    nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
    // Goods without a template keep the line, since undefined is not 0.
    heldTxt.visible = goods.templateInfo?.nbtype !== 0;
    // `showHeld` reads this field, so it has to be set first.
    this.goodsId = goodsId;
    this.showHeld();
    if (isOfferDue()) offerList.set({ visible: true, items: [StaticData.SOURCE_OFFER] });
    for (const jumpId of jumpIds) {
      const redFunc = App.goods.jumpIdRedFunc[jumpId];
      // `redFunc` is undefined for a link that has no entry in `jumpIdRedFunc`.
      jumpGroup.addChild(new OutputItem().set({ data: { jumpId, tid: goodsId, redFunc } }));
    }
    outstrTxt.visible = jumpIds.length === 0;
    // `||` rather than `??`, so an empty `outsrc` gets the general text too.
    outstrTxt.richText = goods.templateInfo?.outsrc || Language.getString("output_none");
  }

  protected override initEvent(): void {
    this.refreshOn(HELD_COUNT_EVENTS, this.showHeld);
    this.addGevent(GEvent.OUTPUT_CLOSE, this.followLink);
    this.addGevent(GEvent.CLOSE_POP, () => this.dispose());
  }

  private showHeld(): void {
    const held = App.goods.getCountByTId(this.goodsId);
    this.parts.heldTxt.richText = Language.getString("output_held", NumberUtil.toString(held));
  }

  /**
   * Closes this pop-up first, then announces the jump so that others can close, and only then
   * skips to the target.
   */
  private followLink(jumpId: number): void {
    this.dispose();
    DispatcherManager.dispatch(GEvent.CLOSE_TIPSPP);
    TaskHelp.skip(jumpId);
  }
}

/** Up to some chapter, `OutputAlert` has an offer of its own. */
function isOfferDue(): boolean {
  // The counterpart of the `<=` in `OutputAlert.show`: with a limit of 30, chapter 30 still
  // belongs to the first charge and chapter 31 to this offer.
  const isLate = App.playerVo.chapter > StaticData.OUT_PUT_CHARGE;
  return isLate && isChargingOpen() && hasUnfinished(StaticData.SOURCE_OFFER);
}
