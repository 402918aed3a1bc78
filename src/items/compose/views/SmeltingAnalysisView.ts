/*
 * Runs the decomposition tab: it lists the recipes whose goods can be broken down, shows one on
 * the bench and sends the chosen amount after a confirmation. Each goods update goes through
 * refresh, which rebuilds the list, decides whether the current recipe stays and hands the result
 * to select. select is where the current recipe, grid index, bench and counter are set together,
 * so they should be changed through it. While the batch pop-up is open, refresh also passes it the
 * new list.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ForgeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseListSelectPatch } from "@/core/ui/plugins/selectTweens";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { crowdingRecipes } from "../crowding";
import { decomposableRecipes, spareCount } from "../decomposable";
import { MOST_AT_ONCE, materialSlots } from "../rules";
import { SmeltingAnalysisPop } from "./SmeltingAnalysisPop";
import { analysisViewSkin, COLUMNS } from "./SmeltingAnalysisView.skin";
import { LEAST_CELLS } from "./SmeltingMergeItem";

/** The bag's decomposition tab: breaks held goods down into what their recipe yields. */
export class SmeltingAnalysisView extends BaseUI<PartsOf<typeof analysisViewSkin>> {
  /**
   * The unpadded list. Grid indexes point into it directly, since padding follows the recipes, and
   * an index beyond its end means an empty cell.
   */
  private resolveList: ForgeTemp[] = [];
  private currTemp: ForgeTemp | undefined;
  /**
   * Whether the current recipe had spares when it was last selected or refreshed. It separates
   * goods that ran out of spares from goods the player picked without any.
   */
  private hadSpares = false;

  constructor() {
    super("SmeltingAnalysisView", analysisViewSkin);
  }

  pageShown(): void {
    // Before the view is built this does nothing, and initData makes the same check once it is.
    if (this.initFinish) this.checkPop();
  }

  /** Opens the chooser for a screen that has sent the player here for it. */
  checkPop(): void {
    if (!App.goods.autoPopResolve) return;
    // Cleared before opening, so one request opens the chooser once, not again at the next showing
    // of the page.
    App.goods.autoPopResolve = false;
    this.openChooser();
  }

  protected override initView(): void {
    App.goods.playTweenArr = [];
    new BaseListSelectPatch().registerTarget(this.parts.goodsList);
  }

  protected override initEvent(): void {
    const { goodsList, counter, analyBtn, batchBtn } = this.parts;
    this.addEnginEvent(goodsList, "changing", (event) => {
      // Padding cells have no recipe. Cancelling the change here keeps the current selection when
      // one is tapped.
      if (!this.resolveList[event.index]) event.preventDefault();
    });
    this.addEnginEvent(goodsList, "change", () => this.select(this.resolveList[goodsList.selectedIndex]));
    this.addEnginEvent(counter, "change", this.showYields);
    this.onTap(analyBtn, this.askToDecompose);
    this.onTap(batchBtn, this.openChooser);
    this.addGevent(GEvent.GOODS_UPDATE, this.refresh);
  }

  protected override initData(): void {
    this.refresh();
    this.checkPop();
  }

  private refresh(): void {
    const { goodsList, counter, batchBtn } = this.parts;
    const crowding = crowdingRecipes();
    this.resolveList = decomposableRecipes();
    goodsList.items = padCells(this.resolveList, LEAST_CELLS, COLUMNS);
    // Keeping the recipe also keeps the count the player has set, where a new selection starts
    // from the spare count.
    if (this.isStillChosen()) this.select(this.currTemp, counter.selectedCount);
    else this.select(crowding[0] ?? this.resolveList.find((recipe) => spareCount(recipe) > 0));
    // The first crowding recipe goes ahead of the first with spares. If there is neither, select
    // gets undefined and the empty tip replaces the bench.
    showRedPoint(batchBtn, crowding.length > 0);
    if (App.goods.showResolve) DispatcherManager.dispatch(GEvent.SMELT_ANALY_UPDATE, this.resolveList);
  }

  /** Once its spares are gone, the next goods have their turn. */
  private isStillChosen(): boolean {
    const { currTemp, hadSpares } = this;
    // Compared by identity, so this relies on the list holding the same recipe objects from one
    // refresh to the next.
    if (!currTemp || !this.resolveList.includes(currTemp)) return false;
    // With two spares at selection and none now, the result is false and the turn passes on. With
    // none from the start, it stays true for as long as the recipe is listed.
    return !hadSpares || spareCount(currTemp) > 0;
  }

  /** @param count By default, all that the player can do without. */
  private select(recipe: ForgeTemp | undefined, count = recipe && spareCount(recipe)): void {
    const { goodsList, bench, emptyTip, source, nameTxt, counter } = this.parts;
    this.currTemp = recipe;
    this.hadSpares = recipe !== undefined && spareCount(recipe) > 0;
    // Without a recipe, -1 clears the grid's selection.
    goodsList.selectedIndex = recipe ? this.resolveList.indexOf(recipe) : -1;
    bench.visible = recipe !== undefined;
    // Two reasons for an empty bench get two texts: goods are listed but none is selected, or
    // nothing can be broken down at all.
    emptyTip.set({
      visible: !recipe,
      tipMsg: Language.getString(this.resolveList.length > 0 ? "bag18" : "smelting_nothing"),
    });
    if (!recipe) return;
    const goods = new GoodsInfo(recipe.nmat, App.compose.getCountByTemp(recipe));
    source.data = goods;
    nameTxt.set({ text: goods.name, quality: goods.quality });
    // The limit is set before the count, so that the count is applied against this recipe's range
    // and not the previous one's. It is the smaller of what is held and what one request may take.
    counter.maxCount = Math.min(goods.count, MOST_AT_ONCE.decomposed);
    counter.updateSelectedCount(count ?? 1);
    this.showYields();
  }

  private showYields(): void {
    if (!this.currTemp) return;
    const { yieldList, counter } = this.parts;
    // A p2 of 0 or none becomes undefined, which makes slice keep all slots; a p2 of 2 keeps the
    // first two.
    const slots = materialSlots(this.currTemp).slice(0, this.currTemp.p2 || undefined);
    // Amounts are for the whole selection: a slot of 3 with the counter at 4 shows 12. An empty
    // slot stays null and keeps its place.
    yieldList.items = slots.map((slot) => (slot ? new GoodsInfo(slot.tid, slot.count * counter.selectedCount) : null));
  }

  private askToDecompose(): void {
    // Held in a constant for the confirm callback, because a goods update may change currTemp
    // while the alert is open.
    const recipe = this.currTemp;
    if (!recipe) {
      showTip("bag18");
      return;
    }
    // What is confirmed is what is sent, whatever drops in while the question shows.
    const { name, quality, count } = new GoodsInfo(recipe.nmat, this.parts.counter.selectedCount);
    const question = Language.getString("smelting39", GoodsQuality.getColorStringByQuality(quality), name, count);
    Alert.show(question, { confirm: () => decompose(recipe, count) });
  }

  private openChooser(): void {
    if (this.resolveList.length === 0) showTip("smelting29");
    else App.ui.popup(null, SmeltingAnalysisPop, null, this.resolveList);
  }
}

function decompose(recipe: ForgeTemp, count: number): void {
  // Counted again at confirmation, since the stock may have shrunk while the question was showing.
  // Asking for 5 with 3 left ends in a tip and sends nothing.
  const held = App.compose.getCountByTemp(recipe);
  if (held <= 0) showTip("smelting29");
  else if (count > held) showTip("smelting27");
  else GoodsMsgProxy.sendBaseCompose(recipe.id, count);
}
