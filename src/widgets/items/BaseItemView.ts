import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, type Image } from "@/engine";
import { builder } from "../builder";
import type { LoopingEffect } from "../effects/LoopingEffect";
import { MeanEffect } from "../effects/MeanEffect";
import { frameMetrics, qualityArt, themeArt, tick } from "../theme";
import { type BaseIconView, iconView } from "./BaseIconView";
import { countPlateWidth, type ItemParts, itemSkin, MARK_PLACES } from "./BaseItemView.skin";
import { countText } from "./countText";
import { HELD_COUNT_EVENTS } from "./heldCountEvents";
import { itemLights } from "./itemLights";
import { cloudOf, createCloud } from "./qualityCloud";
import { SHARD_MARK, type TypeMark, typeMarksOf } from "./typeMarks";

/** A tint rather than a filter, so that a list of claimed rewards still draws in one batch. */
const GREYED = 0x707070;
const UNTINTED = 0xffffff;

/**
 * The square icon of a goods: quality frame, picture, count, corner marks and red dot; an empty slot without `data`.
 * A count that depends on what the player holds keeps itself up to date.
 */
export class BaseItemView extends BaseUI<ItemParts> {
  override elastic = false;
  override touchThrough = false;
  override touchChildren = false;
  /** Leaves out the mark of a shard. Set it before `data`. */
  hideClip = false;

  readonly #marks = new Map<number, BaseIconView>();
  readonly #markEffects = new Map<number, MeanEffect>();
  #data: GoodsInfo | undefined;
  #qua: number | undefined;
  #cloud: MeanEffect | undefined;
  #lights: LoopingEffect | undefined;
  #tick: Image | undefined;
  #showNumTxt = true;
  #isDisplayZero = false;
  #specialNumType = "";
  #watchesHoldings = false;

  constructor(id = "BaseItemView") {
    super(id, itemSkin);
  }

  get data(): GoodsInfo | undefined {
    return this.#data;
  }

  set data(goods: GoodsInfo | null | undefined) {
    this.#data = goods ?? undefined;
    this.#qua = undefined;
    this.refreshView();
  }

  /** The length of its side in a layout. */
  get size(): number {
    return frameMetrics.slotSize * this.scaleX;
  }

  set size(side: number) {
    this.scaleX = this.scaleY = side / frameMetrics.slotSize;
  }

  /** The quality drawn: that of the goods, unless another is set after `data`. */
  get qua(): number {
    return this.#qua ?? this.#data?.quality ?? 0;
  }

  set qua(quality: number) {
    this.#qua = quality;
    this.#drawQuality();
  }

  get showNumTxt(): boolean {
    return this.#showNumTxt;
  }

  set showNumTxt(shown: boolean) {
    this.#showNumTxt = shown;
    this.updateNumTxt();
  }

  /** Whether counts of 0 and 1 are written too. */
  get isDisplayZero(): boolean {
    return this.#isDisplayZero;
  }

  set isDisplayZero(shown: boolean) {
    this.#isDisplayZero = shown;
    this.updateNumTxt();
  }

  /** Rich text in place of the count. */
  get specialNumType(): string {
    return this.#specialNumType;
  }

  set specialNumType(text: string) {
    this.#specialNumType = text;
    this.updateNumTxt();
  }

  get showRedPoint(): boolean {
    return this.parts.redPoint.visible;
  }

  set showRedPoint(shown: boolean) {
    this.parts.redPoint.visible = shown;
  }

  /** Whether lights chase round it, as round a great prize. Its count stays in front of them. */
  get shines(): boolean {
    return this.#lights !== undefined;
  }

  set shines(shines: boolean) {
    if (shines === this.shines) return;
    const { maskGroup, numBg } = this.parts;
    this.#lights?.dispose();
    this.#lights = shines ? maskGroup.addChildAt(itemLights(), maskGroup.getChildIndex(numBg)) : undefined;
  }

  /** Whether a tick lies on it, as on what has been received. */
  get ticked(): boolean {
    return this.#tick !== undefined;
  }

  set ticked(ticked: boolean) {
    if (ticked === this.ticked) return;
    this.#tick?.dispose();
    this.#tick = ticked ? this.addChild(tick({ ...CENTER, width: 44, height: 44 })) : undefined;
  }

  /** Dimmed, as a claimed reward or a locked slot is. */
  get gray(): boolean {
    return this.parts.maskGroup.tint === GREYED;
  }

  set gray(gray: boolean) {
    this.parts.maskGroup.tint = gray ? GREYED : UNTINTED;
  }

  setGray(): void {
    this.gray = true;
  }

  cancelGray(): void {
    this.gray = false;
  }

  refreshView(): void {
    const goods = this.#data;
    this.parts.iconDisplay.icon = goods?.templateInfo && IconManager.getGoodsIconSrc(goods.tid);
    this.#drawQuality();
    this.#drawMarks();
    this.updateNumTxt();
  }

  updateNumTxt(): void {
    const { numTxt, numBg } = this.parts;
    const goods = this.#showNumTxt ? this.#data : undefined;
    const count = goods && countText(goods, { special: this.#specialNumType, showZero: this.#isDisplayZero });
    numTxt.richText = count?.text ?? "";
    numTxt.visible = numBg.visible = Boolean(count?.text);
    if (!count?.text) return;
    numTxt.textColor = count.color;
    numBg.width = countPlateWidth(numTxt);
    if (goods?.needCount || goods?.showOnlyNum) this.#watchHoldings();
  }

  /** Puts a mark directly above the picture, or `extraIndex` layers further up. */
  addTypeIcon(mark: TypeMark | undefined, extraIndex = 0): void {
    if (!mark?.icon) return;
    const { maskGroup, iconDisplay } = this.parts;
    const view = this.#marks.get(mark.dir) ?? iconView(MARK_PLACES[mark.dir]);
    this.#marks.set(mark.dir, view);
    view.set({ icon: IconManager.getTypeIcon(mark.icon), visible: true });
    view.removeFromParent();
    const index = maskGroup.getChildIndex(iconDisplay) + 1 + extraIndex;
    maskGroup.addChildAt(view, Math.min(index, maskGroup.numChildren));
    this.#showMarkEffect(mark);
  }

  clearTypeIcon(): void {
    for (const dir of this.#marks.keys()) this.clearTypeIconByDir(dir);
  }

  clearTypeIconByDir(dir: number): void {
    this.#marks.get(dir)?.set({ icon: undefined, visible: false });
    this.#showMarkEffect({ dir });
  }

  /** Lets clouds drift round the icon, if the quality is high enough. */
  addBaiyunEff(quality = this.qua): void {
    const key = this.#data && cloudOf(quality);
    if (!key) {
      this.hideQuaEff();
      return;
    }
    const { maskGroup, numBg } = this.parts;
    this.#cloud ??= maskGroup.addChildAt(createCloud(), maskGroup.getChildIndex(numBg));
    this.#cloud.set({ visible: true }).start(key);
  }

  hideQuaEff(): void {
    this.#cloud?.set({ visible: false }).stop();
  }

  clearEffect(): void {
    this.#cloud?.dispose();
    this.#cloud = undefined;
  }

  #drawQuality(): void {
    this.addBaiyunEff();
    this.parts.qualityDisplay.source = this.#data ? qualityArt(this.qua) : themeArt("slot");
  }

  #drawMarks(): void {
    this.clearTypeIcon();
    if (!this.#data) return;
    const hideClip = this.hideClip || this.#data.hideClip;
    for (const mark of typeMarksOf(this.#data)) {
      if (mark !== SHARD_MARK || !hideClip) this.addTypeIcon(mark);
    }
  }

  #showMarkEffect({ dir, effect }: TypeMark): void {
    this.#markEffects.get(dir)?.dispose();
    this.#markEffects.delete(dir);
    const mark = this.#marks.get(dir);
    if (!effect || !mark) return;
    const { maskGroup } = this.parts;
    const view = maskGroup.addChildAt(new MeanEffect(), maskGroup.getChildIndex(mark) + 1);
    this.#markEffects.set(dir, view);
    view.set(MARK_PLACES[dir] ?? {}).start(effect);
  }

  #watchHoldings(): void {
    if (this.#watchesHoldings) return;
    this.#watchesHoldings = true;
    this.refreshOn(HELD_COUNT_EVENTS, this.updateNumTxt);
  }
}

/** An item icon that opens no tip. */
export const plainItem = builder(BaseItemView);
