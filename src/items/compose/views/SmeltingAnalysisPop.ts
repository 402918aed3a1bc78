/*
 * Lets the player mark several recipes and sends all their batches in one request. The marks are
 * kept in App.goods.smeltAnalyList, not here, so cells and pop-up work on the same record and
 * SMELT_ANALY_CHOOSE tells both of a change. A fresh recipe list arrives through preData, at
 * opening or with SMELT_ANALY_UPDATE while the pop-up is open.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ForgeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { formatGoodsList, mergeGoods, multiplyGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { batchCount, batchIds, fitsBatch } from "../decomposable";
import { materialsOf } from "../rules";
import { analysisPopSkin, CHOOSER_COLUMNS } from "./SmeltingAnalysisPop.skin";

const LEAST_ROWS = 3;

/** Chooses among decomposition recipes, and decomposes all that is held of those chosen. */
export class SmeltingAnalysisPop extends BasePopFrame<PartsOf<typeof analysisPopSkin>> {
  private recipes: readonly ForgeTemp[] = [];

  constructor() {
    super("SmeltingAnalysisPop", analysisPopSkin);
  }

  override preData(recipes: readonly ForgeTemp[]): void {
    this.recipes = recipes;
    // Before the view is built there are no parts to fill, so the list is just stored until
    // initData runs.
    if (this.initFinish) this.initData();
  }

  protected override initView(): void {
    // Each opening starts without marks. The flag below makes the decomposition tab pass on its
    // refreshed list, and removeEvent clears it again.
    App.goods.smeltAnalyList = {};
    App.goods.showResolve = true;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.allBtn, this.toggleAll);
    this.onTap(this.parts.analyBtn, this.decompose);
    this.addGevent(GEvent.SMELT_ANALY_UPDATE, this.preData);
    this.addGevent(GEvent.SMELT_ANALY_CHOOSE, this.showYields);
  }

  protected override initData(): void {
    this.parts.goodsList.items = padCells(this.recipes, LEAST_ROWS * CHOOSER_COLUMNS, CHOOSER_COLUMNS);
    this.showYields();
  }

  protected override removeEvent(): void {
    App.goods.showResolve = false;
  }

  /**
   * Filtering the current recipes means that a mark whose recipe has left the list is ignored,
   * though its id stays in the shared object.
   */
  private get chosen(): ForgeTemp[] {
    return this.recipes.filter(({ id }) => id in App.goods.smeltAnalyList);
  }

  private showYields(): void {
    const yields = this.chosen.flatMap((recipe) => multiplyGoods(materialsOf(recipe), batchCount(recipe)));
    this.parts.yields.goods = formatGoodsList(mergeGoods(yields));
    this.parts.emptyTxt.visible = yields.length === 0;
  }

  /** Goods of which a batch would take a piece worth wearing are left to the player. */
  private toggleAll(): void {
    const spare = this.recipes.filter(fitsBatch);
    if (spare.length === 0) showTip("smelting_kept");
    // Marks all spare goods unless they are all marked already, in which case it clears. With
    // three spare and two marked, the first tap marks three and the next none. Marks outside the
    // spare ones are dropped either way, as the object is replaced.
    const wanted = spare.some(({ id }) => !(id in App.goods.smeltAnalyList)) ? spare : [];
    App.goods.smeltAnalyList = Object.fromEntries(wanted.map(({ id, nmat }) => [id, nmat]));
    DispatcherManager.dispatch(GEvent.SMELT_ANALY_CHOOSE);
  }

  private decompose(): void {
    // A second tap while the window is closing must not send the batch again.
    if (this.isCloseing) return;
    const ids = this.chosen.flatMap(batchIds);
    if (ids.length === 0) {
      showTip("bag18");
      return;
    }
    GoodsMsgProxy.sendBatchCompose(ids);
    this.__closeBtnHandler();
  }
}
