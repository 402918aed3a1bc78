/*
 * Sells the packs of the card types, with a tab for each type and a row for each pack. The view
 * picks and sorts the packs of the selected tab, while the tabs and rows keep their own dots,
 * titles and buttons current. App.rc.tweenIndexs remembers which tabs have been shown since the
 * view was set up, and so decides whether the rows are told to clear before the list gets its
 * packs.
 */
import { App } from "@/core/App";
import type { GiftPackTemp, PrivilegeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { isPackBought } from "@/shop/packs/isPackBought";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { listFor } from "@/widgets/rows/listFor";
import { page, RED_DOT, spacing } from "@/widgets/theme";
import { RANDOM_CARD_EVENTS } from "../RandomCardManager";
import { cardTypes } from "../RandomCardState";
import { canPayFor, isPackDue, isPackReached, packsOf, randomCardChecks } from "../redPoints";

export const PACK_EVENTS = [GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE, ...RANDOM_CARD_EVENTS] as const;

/** The tab of one type's packs. */
class RandomCardPackTog extends ToggleBtnItem2<PrivilegeTemp> {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(PACK_EVENTS, this.refreshView);
  }

  override refreshView(): void {
    // An event can ask for a refresh before the tab has its data.
    if (!this.data) return;
    const { sonType } = this.data;
    this.parts.labelDisplay.text = Language.getString(`rc_18_${sonType}`);
    // The icon of the tab serves as its red dot, and null takes it away.
    this.parts.iconDisplay.source = randomCardChecks.checkRandComPackTogRed(sonType) ? RED_DOT : null;
  }
}

/** A pack, which a type must have the power for. */
class RandomCardPackItem extends GiftPackItem {
  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.CLEAR_TWEEN_FIN, this.clear);
    // The view refills its list on pack updates but not on point changes, so each row listens for
    // those itself.
    this.refreshOn([GEvent.POINT_CHANGE]);
  }

  protected override updateView(pack: GiftPackTemp): void {
    super.updateView(pack);
    const { buyBtn } = this.parts;
    // The button goes both for a bought pack and for one out of reach; the latter gets a note
    // instead.
    const isOffered = !isPackBought(pack) && isPackReached(pack);
    buyBtn.visible = isOffered;
    showRedPoint(buyBtn, isPackDue(pack));
  }

  protected override titleOf({ sontype, value1 = 0 }: GiftPackTemp): string {
    const power = App.rc.getCapByType(sontype);
    // With value1 at 500, a power of 480 gives the second colour, and 500 already gives the first.
    const color = power >= value1 ? Color.s4eff28 : Color.sff2d2d;
    return Language.getString("rc_19", Language.getString(`rc_18_${sontype}`), value1, color, power, value1);
  }

  protected override noteOf(pack: GiftPackTemp): string {
    return isPackReached(pack) ? "" : Language.getString("rc_unreached");
  }

  /** The row slides out with its pack. */
  protected override buy(pack: GiftPackTemp): void {
    // Paying is checked before the row moves, so a row that can't be paid for stays in place and
    // the recharge screen opens.
    if (canPayFor(pack)) this.listTween.leaveTween(() => super.buy(pack));
    else SwitchHelps.openRecharge();
  }
}

const packSkin = skin("RandomCardPackView", () => {
  const typeList = list({ renderer: RandomCardPackTog, horizontal: true, requireSelection: true, gap: spacing.sm });
  const packList = list({ renderer: RandomCardPackItem, gap: spacing.sm });
  return { root: page(typeList, scroller({ flex: 1 }, packList)), parts: { typeList, packList } };
});

/** The packs of each type of cards, for premium currency. */
export class RandomCardPackView extends BaseUI<PartsOf<typeof packSkin>> {
  constructor() {
    super("RandomCardPackView", packSkin);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.typeList, "change", this.updateView);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // Forgetting the shown tabs lets each of them slide in once more after the view is set up
    // again.
    App.rc.tweenIndexs = [];
    this.parts.typeList.set({ items: cardTypes(), selectedIndex: 0 });
    this.updateView();
  }

  /** The rows slide in when a tab shows for the first time. */
  private updateView(): void {
    const { typeList, packList } = this.parts;
    const { selectedIndex, selectedItem } = typeList;
    if (!App.rc.tweenIndexs.includes(selectedIndex)) {
      App.rc.tweenIndexs.push(selectedIndex);
      // Must go out before listFor below, as the rows answer it with clear and would otherwise do
      // so with the new packs in them.
      DispatcherManager.dispatch(GEvent.CLEAR_TWEEN_FIN);
    }
    // Sorts a copy, so the list that packsOf returns keeps its order. Without a selected tab, type
    // 0 is asked for.
    const packs = packsOf(selectedItem?.sonType ?? 0).toSorted(App.directBuy.fiaryRoadGiftSort2);
    listFor(packList, selectedIndex, packs);
  }
}
