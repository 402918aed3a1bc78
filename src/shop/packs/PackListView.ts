import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { CHARGING_CLOSED } from "@/core/player/charging";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type DisplayObject, FILL, group, list, type PartsOf, type RowClass, scroller, skin } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { page, spacing } from "@/widgets/theme";
import { GiftPackItem } from "./GiftPackItem";

/** What makes a page of packs. */
export interface PackShelf {
  /** The picture at its head. */
  banner(): DisplayObject;
  row?: RowClass<GiftPackTemp, GiftPackItem>;
  /** When the packs are no longer sold, in server seconds, for those that end together. */
  endSecond?(): number | undefined;
}

function packListSkin(name: string, { banner, row = GiftPackItem, endSecond }: PackShelf) {
  return skin(name, () => {
    const bannerImg = banner();
    const timeLab = countdown("time_left", { endedKey: "public035", textAlign: "center" });
    timeLab.set({ visible: endSecond !== undefined, endSecond: endSecond?.() });
    const itemList = list({ renderer: row, gap: spacing.sm });
    const tipView = emptyListTip({ visible: false });
    const packs = group({ flex: 1 }, scroller(FILL, itemList), tipView);
    return { root: page(bannerImg, timeLab, packs), parts: { bannerImg, itemList, tipView } };
  });
}

/** A page of packs under a banner: those to claim or to buy in front, and last those that are done. */
export abstract class PackListView extends BaseUI<PartsOf<ReturnType<typeof packListSkin>>> {
  constructor(id: string, shelf: PackShelf) {
    super(id, packListSkin(id, shelf));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, ...HELD_COUNT_EVENTS], this.updateView);
    this.updateView();
  }

  protected updateView(): void {
    const packs = this.packs();
    const listed = packs.filter((pack) => App.directBuy.isListed(pack));
    this.parts.itemList.items = listed.toSorted(App.directBuy.fiaryRoadGiftSort2);
    this.parts.tipView.set({
      visible: listed.length === 0,
      tipMsg: Language.getString(packs.length > 0 ? CHARGING_CLOSED : "indulge28"),
    });
  }

  protected abstract packs(): readonly GiftPackTemp[];
}
