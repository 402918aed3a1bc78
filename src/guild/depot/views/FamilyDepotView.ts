/*
 * Drives the depot page: it draws the slots and the log from shared state, redraws them on the
 * events of depot, chests and guild, and opens the windows for donating and smelting. A ticker
 * moves the log on with each call while the page is visible. On closing, the ticker is removed and
 * the depot state is told to forget what it holds.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, ticker } from "@/engine";
import { depotRows } from "../depotRows";
import { FamilyDepotMsgProxy } from "../FamilyDepotMsgProxy";
import { familyDepotSkin } from "./FamilyDepotView.skin";
import { RECORD_HEIGHT } from "./FDepotRecordItem";

/** The guild's shared store: what members have donated, the chests that its level opens, and who gave and took. */
export class FamilyDepotView extends BaseUI<PartsOf<typeof familyDepotSkin>> {
  constructor() {
    super("FamilyDepotView", familyDepotSkin);
  }

  protected override initEvent(): void {
    const { selectChoseBtn, donateBtn, smeltBtn } = this.parts;
    this.addEnginEvent(selectChoseBtn, "change", this.showGoods);
    this.onTap(donateBtn, () => void App.ui.showPopup("FDepotDonatePop"));
    this.onTap(smeltBtn, () => void App.ui.showPopup("FDepotSmeltingPop"));
    this.refreshOn([GEvent.FAMILY_DEPOT_INFO, GEvent.FAMILY_DEPOT_BOX, GEvent.FAMILY_INFO], this.showGoods);
    this.refreshOn([GEvent.SECTDEPOT_RECORD], this.showRecords);
    ticker.add(this.startTime, this);
  }

  protected override initData(): void {
    App.goods.playTweenArr = [];
    FamilyDepotMsgProxy.open();
    // Draws what is known already; the events registered in initEvent redraw it as news comes in.
    this.showGoods();
    this.showRecords();
  }

  protected override removeEvent(): void {
    // Needs the same function and owner as in ticker.add, or the log would go on being moved after
    // closing.
    ticker.remove(this.startTime, this);
    App.fdepot.forget();
  }

  private showGoods(): void {
    const { itemList, selectChoseBtn } = this.parts;
    itemList.items = depotRows(App.family.familyInfo.g ?? 0, selectChoseBtn.selected);
  }

  private showRecords(): void {
    const { recordList, recordScroller, noRecordsTxt } = this.parts;
    recordList.items = App.fdepot.sectRecordList;
    // The fresh list begins with its first record again, so an offset left from the rolling would
    // cut into it.
    recordScroller.scrollV = 0;
    noRecordsTxt.visible = recordList.items.length === 0;
  }

  /** The log rolls on by itself, round and round. */
  private startTime(): void {
    const { recordScroller, recordList } = this.parts;
    // The offset has to be able to pass one full row, or no row could ever be moved to the end.
    if (!this.visible || recordScroller.maxScrollV <= RECORD_HEIGHT) return;
    recordScroller.scrollV++;
    if (recordScroller.scrollV <= RECORD_HEIGHT) return;
    const [first = "", ...others] = recordList.items;
    // A new array is built, so the records in App.fdepot keep their order.
    recordList.items = [...others, first];
    // Moving the first row to the end pulls the others up by one height, and taking that off the
    // offset hides the jump: at 29 the row moves and the offset becomes 1.
    recordScroller.scrollV -= RECORD_HEIGHT;
  }
}
