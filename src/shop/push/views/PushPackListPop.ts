/*
 * Lists the current entries as rows and keeps them up to date while the popup is open. Each event
 * rebuilds the whole list from `pushPackEntries`, and a tap on a row runs the `click` that its
 * entry carries, so the popup needs no knowledge of the kinds of packs.
 */
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, image, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowRight, bodyText, redDot, rowPlate, spacing } from "@/widgets/theme";
import type { PushPackEntry } from "../PushPackData";
import { PUSH_PACK_EVENTS, pushPackEntries } from "../pushPackEntries";

const entrySkin = skin("PushPackItem", () => {
  const iconImg = image({ width: 62, height: 70 });
  const nameLab = bodyText({ bold: true });
  const timeTxt = countdown("time_left");
  const redPoint = redDot({ right: 0, top: 0 });
  const root = rowPlate(iconImg, column({ flex: 1, gap: 6 }, nameLab, timeTxt), arrowRight());
  root.addChild(redPoint);
  return { root, parts: { iconImg, nameLab, timeTxt, redPoint } };
});

class PushPackItem extends BaseItemRenderer<PushPackEntry, PartsOf<typeof entrySkin>> {
  constructor() {
    super(entrySkin);
  }

  protected override initEvent(): void {
    // `data` is read at the moment of the tap, so a row that has been given another entry opens
    // the new one.
    this.onTap(this, () => this.data?.click());
  }

  protected override dataChanged({ icon, name, endTime, isRed }: PushPackEntry): void {
    const { iconImg, nameLab, timeTxt, redPoint } = this.parts;
    iconImg.source = icon;
    nameLab.text = name;
    // An `endTime` of 0 stands for no end: the countdown is hidden and gets undefined instead of a
    // moment long past.
    timeTxt.set({ visible: endTime > 0, endSecond: endTime || undefined });
    redPoint.visible = isRed;
  }
}

const listSkin = skin("PushPackListPop", () => {
  const itemList = list({ renderer: PushPackItem, gap: spacing.sm });
  const frameGroup = popGroup("push_pack_title", scroller({ maxHeight: 520 }, itemList));
  return { root: frameGroup, parts: { frameGroup, itemList } };
});

/** The packs on offer, each a way to its own window. */
export class PushPackListPop extends BasePopFrame<PartsOf<typeof listSkin>> {
  constructor() {
    super("PushPackListPop", listSkin);
  }

  protected override initData(): void {
    // The gate events are added because the entries also depend on switches, which
    // `PUSH_PACK_EVENTS` does not cover.
    this.refreshOn([...PUSH_PACK_EVENTS, ...GATE_EVENTS], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const entries = pushPackEntries();
    this.parts.itemList.items = entries;
    // Closes the popup when the last entry goes, and also when there was none at the first fill.
    if (entries.length === 0) this.__closeBtnHandler();
  }
}
