/*
 * Fills a goods tip from one GoodsInfo and starts its sell or use action. `preData` stores the
 * goods and clears the chosen count; `updateView` then redraws the whole tip, and does so again
 * from `initData`, on bag events and after a count is chosen. Subclasses supply `describe` for the
 * text and `use` for any action other than a sale. The steps of `updateView` share `maxCount` and
 * `currSelectedCount`, and a tap acts on the count that they leave behind.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BAG_EVENTS } from "@/core/goods/bagEvents";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { ConsumableType, GoodsMasterType, TipButton } from "@/core/goods/goodsKinds";
import { MAX_USED_AT_ONCE } from "@/core/goods/rules";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { PopUI } from "@/core/ui/views/PopUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { DisplayObject, PartsOf } from "@/engine";
import type { TipFlag } from "@/widgets/items/TipsManager";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { TipRequest } from "../protocol";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { sourcesOf } from "../rows/GoodsJumpItem";
import { goodsTipSkin } from "./GoodsTipBaseView.skin";

const BUTTON_LABELS: Record<number, string> = {
  [TipButton.Use]: "418",
  [TipButton.Sell]: "415",
  [TipButton.Compose]: "store012",
};

/**
 * What every goods tip shares: the head, description rows and sources, and for goods that the player holds a count
 * and one action. It follows the bags, and closes when the stack that it was opened on is gone.
 */
export abstract class GoodsTipBaseView extends PopUI<PartsOf<typeof goodsTipSkin>> {
  protected goodsData = new GoodsInfo();
  /** Whether the action may show. */
  protected canSell = false;
  protected maxCount = 1;
  /** 0 until the tip has proposed a count. */
  protected currSelectedCount = 0;
  private openedOnStack = false;
  private readonly actionGuard = new TapGuard();

  constructor(id: string) {
    super(id, goodsTipSkin);
  }

  protected get goodsTemp(): GoodsTemp | undefined {
    return this.goodsData.templateInfo;
  }

  protected get btnState(): number {
    return this.goodsTemp?.p8 ?? 0;
  }

  /** The stack to act on: the one shown, or for a display record any that holds its goods. */
  protected get heldStack(): GoodsInfo | undefined {
    const { id, tid } = this.goodsData;
    // Searching by id keeps the tip on its own stack. Once that is gone the result is undefined,
    // which hides the action and lets `__goodsUpdatHandler` close the tip.
    if (this.openedOnStack) return App.goods.getGoodsInfoByGoodsId(id);
    return App.goods.getGoodsListByTIDAndBagType(this.goodsTemp?.nbtype ?? 0, tid)[0];
  }

  override preData(goods: GoodsInfo, canUse: TipFlag = false, _tipType?: number, uid = 0): void {
    this.goodsData = goods;
    this.canSell = canUse === true;
    // A nonzero `uid` marks a display record, even if its id happens to match a stack in the bags.
    this.openedOnStack = !uid && App.goods.getGoodsInfoByGoodsId(goods.id) !== undefined;
    this.currSelectedCount = 0;
    this.updateView();
  }

  updateView(): void {
    const template = this.goodsTemp;
    // Nothing is drawn until `initFinish` is set, so goods handed over earlier wait in `goodsData`
    // for the call from `initData`.
    if (!this.initFinish || !template) return;
    this.initTipbg(template);
    // This must run before `updateCurrSelectedCount`, which passes both numbers on; in the other
    // order the selector would get the limit of the previous state.
    this.updateUseCount(template);
    this.updateCurrSelectedCount();
    this.updateAttrGroup(template);
    this.updateGoodsCount();
    this.updateSellGroup(template);
  }

  /** The titled paragraphs of the tip. */
  protected abstract describe(template: GoodsTemp): DescriptionRow[];

  /** The use button was tapped with so many chosen. */
  protected abstract use(stack: GoodsInfo, count: number, template: GoodsTemp): void;

  protected override initEvent(): void {
    const { closeBtn, sellBtn, goBtn, sizeSelect } = this.parts;
    this.onTap(closeBtn, this.__closeBtnHandler);
    this.onTap(sellBtn, this.onActionTap);
    this.onTap(goBtn, this.__jumpHandler);
    this.addEnginEvent(sizeSelect, "change", this.onCountChosen);
    this.addGevent(GEvent.CLOSE_TIPSPP, this.dispose);
    this.refreshOn(BAG_EVENTS, this.__goodsUpdatHandler);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** Puts a block above the description. */
  protected addBlock<Block extends DisplayObject>(block: Block): Block {
    this.parts.blocks.visible = true;
    return this.parts.blocks.addChild(block);
  }

  protected initTipbg({ needgrade }: GoodsTemp): void {
    const isConsumable = this.goodsData.masterType === GoodsMasterType.Consumable;
    const kind = isConsumable ? Language.getString("476", needgrade || 1) : "";
    this.parts.head.set({ goodsInfo: this.goodsData, kind });
  }

  /** Sets `maxCount`, and proposes a count once: loot that comes in later must not change what the player chose. */
  protected updateUseCount(_template: GoodsTemp): void {
    this.maxCount = Math.min(this.heldStack?.count ?? 1, MAX_USED_AT_ONCE);
    // Proposes only while the count is 0. If MAX_USED_AT_ONCE allows it, a stack of 30 proposes
    // 30, or 1 for a pill; should the stack grow to 50, `maxCount` becomes 50 but the chosen 30
    // stays.
    this.currSelectedCount ||= this.goodsData.sonType === ConsumableType.Pill ? 1 : this.maxCount;
  }

  protected updateCurrSelectedCount(): void {
    const { sizeSelect } = this.parts;
    sizeSelect.maxCount = this.maxCount;
    sizeSelect.updateSelectedCount(this.currSelectedCount);
    // Read back so that a tap sends the count that the selector shows, even if it adjusted the one
    // given.
    this.currSelectedCount = sizeSelect.selectedCount;
  }

  protected updateAttrGroup(template: GoodsTemp): void {
    const { attrList, jumpList, jumpGroup } = this.parts;
    const rows = this.describe(template);
    // The price is pushed into the very array that `describe` returned, so `describe` must build a
    // new one on each call; a kept array would gain another price row with every redraw.
    if (this.btnState === TipButton.Sell) {
      rows.push({ title: Language.getString("419"), content: Language.getString("420", template.sellgold ?? 0) });
    }
    const sources = sourcesOf(template);
    attrList.set({ items: rows, visible: rows.length > 0 });
    jumpList.items = sources.map((source) => ({ tid: template.tid, source }));
    jumpGroup.visible = sources.length > 0;
  }

  protected updateGoodsCount(): void {
    const { tid, templateInfo } = this.goodsData;
    // Only an `nbtype` of exactly 0 hides the held count; a missing one still shows it.
    const isEverHeld = templateInfo?.nbtype !== 0;
    const held = StringUtil.formatNumber_4(App.goods.getCountByTId(tid));
    this.parts.head.count = isEverHeld ? Language.getString("414", held) : "";
  }

  protected updateSellGroup({ fucjumpid }: GoodsTemp): void {
    const { sellBtn, actionGroup, goGroup } = this.parts;
    const label = BUTTON_LABELS[this.btnState];
    if (label) sellBtn.label = Language.getString(label);
    actionGroup.visible = this.canSell && label !== undefined && this.heldStack !== undefined;
    // Depends on the visibility set just above: the link stands in for a hidden action, and the
    // two groups never show together.
    goGroup.visible = !actionGroup.visible && Boolean(fucjumpid);
  }

  protected __sellBtnClickHandler(stack: GoodsInfo, template: GoodsTemp): void {
    if (this.btnState === TipButton.Sell) confirmSale(stack, this.currSelectedCount, template.sellgold);
    else this.use(stack, this.currSelectedCount, template);
  }

  protected __jumpHandler(): void {
    this.dispose();
    TaskHelp.skip(this.goodsTemp?.fucjumpid);
  }

  private onActionTap(): void {
    const { heldStack, goodsTemp } = this;
    // The guard is asked last, so a tap without a stack or template does not use it up.
    if (heldStack && goodsTemp && this.actionGuard.accept()) this.__sellBtnClickHandler(heldStack, goodsTemp);
  }

  private onCountChosen(): void {
    this.currSelectedCount = this.parts.sizeSelect.selectedCount;
    this.updateView();
  }

  private __goodsUpdatHandler(): void {
    // A tip opened on a display record stays open without a stack; its action merely hides.
    if (this.openedOnStack && !this.heldStack) this.dispose();
    else this.updateView();
  }
}

/**
 * Asks first, showing the total: 20 pieces at 150 each pass 3000 to the formatter. The count is
 * fixed when the question opens, so choosing another one afterwards does not change what is sent.
 */
function confirmSale({ btype, id, name, quality }: GoodsInfo, count: number, price = 0): void {
  const question = Language.getString(
    "bag1",
    GoodsQuality.getColorStringByQuality(quality),
    name,
    count,
    StringUtil.formatNumber_4(count * price),
  );
  Alert.show(question, { confirm: () => App.socket.sendArgs(TipRequest.sell, btype, id, count) });
}
