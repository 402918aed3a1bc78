/*
 * Draws one recipe cell of the batch chooser and flips its mark on a tap. The marks live in
 * App.goods.smeltAnalyList, an object keyed by recipe id that the pop-up around the cells reads
 * too. A tap edits that object and then dispatches SMELT_ANALY_CHOOSE, the event on which cells
 * and pop-up bring themselves in line with it.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, tick } from "@/widgets/theme";

const checkCellSkin = skin("SmeltingAnalysisItem", () => {
  const item = goodsItem({ longTouchShowTips: true, isDisplayZero: true });
  const checkImg = tick({ right: -4, top: -4, width: 36, height: 36 });
  const nameTxt = qualityLabel({ ...ONE_LINE, size: 15, width: 92, height: 22 });
  const root = column({ width: 92, gap: 2, align: "center" }, group(item, checkImg), nameTxt);
  return { root, parts: { item, checkImg, nameTxt } };
});

/** A goods in the decomposition chooser. A tap marks it, and a held press opens its tip. */
export class SmeltingAnalysisItem extends BaseItemRenderer<ForgeTemp | null, PartsOf<typeof checkCellSkin>> {
  constructor() {
    super(checkCellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.toggle);
    this.refreshOn([GEvent.SMELT_ANALY_CHOOSE]);
  }

  protected override dataChanged(recipe: ForgeTemp | null): void {
    const { item, checkImg, nameTxt } = this.parts;
    // A padding cell carries null, which passes through here: the item gets null, the name becomes
    // empty and the quality 0.
    const goods = recipe && new GoodsInfo(recipe.nmat, App.compose.getCountByTemp(recipe));
    item.data = goods;
    nameTxt.set({ text: goods?.name ?? "", quality: goods?.quality ?? 0 });
    checkImg.visible = recipe !== null && recipe.id in App.goods.smeltAnalyList;
  }

  private toggle(): void {
    if (!this.data) return;
    const { id, nmat } = this.data;
    // The shared object is changed in place, so nothing notices until the dispatch below. The null
    // check above keeps padding cells from adding a mark.
    const chosen = App.goods.smeltAnalyList;
    if (id in chosen) delete chosen[id];
    else chosen[id] = nmat;
    DispatcherManager.dispatch(GEvent.SMELT_ANALY_CHOOSE);
  }
}
