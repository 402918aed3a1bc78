/*
 * Shows which spare pieces of a line can be decomposed and what they would yield, and sends the
 * requests. `spares` holds the line's pieces that have a recipe; `surplus` leaves out the best
 * ones, judged against what is worn, and merges the rest by kind. The list, the yields and the
 * one-key request rest on `surplus`, while the chooser starts from `spares` and so offers the best
 * pieces too. Both getters work from the current bags at each reading.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ForgeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { withoutBestSpares } from "@/core/goods/bestSpares";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { formatGoodsList, type GoodsAmount, mergeGoods, multiplyGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { materialsOf } from "@/items/compose/rules";
import { SmeltingAnalysisPop } from "@/items/compose/views/SmeltingAnalysisPop";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { dangerButton, footer, hint, insetPanel, page, secondaryButton, sectionHeading } from "@/widgets/theme";
import { suitChecks } from "../../redPoints";
import type { Line } from "../lines";
import { screenOf } from "./screenOf";

const COLUMNS = 5;
const ROWS_IN_SIGHT = 4;

const decomposeSkin = skin("LuohouDeComposeView", () => {
  const pieces = tileList({
    renderer: GoodsItemRenderer,
    columns: COLUMNS,
    gap: 12,
    lineGap: 24,
    padding: [8, 0],
    justify: "center",
  });
  const emptyTip = emptyListTip("smelting_nothing", CENTER);
  const yields = rewardStrip({ ...CENTER, size: 64 });
  const chooseBtn = secondaryButton("smelting52");
  const surplusBtn = dangerButton("godsuit_resolve_all");
  const hintTxt = hint({ textAlign: "center" });
  const root = page(
    insetPanel({ flex: 1 }, group({ flex: 1 }, scroller(FILL, pieces), emptyTip)),
    hintTxt,
    sectionHeading("smelting_yields"),
    group({ height: 64 }, yields),
    footer(chooseBtn, surplusBtn),
  );
  return { root, parts: { pieces, emptyTip, hintTxt, yields, chooseBtn, surplusBtn } };
});

/**
 * Undefined for a kind that cannot be decomposed, which lets it serve both as a lookup and as the
 * filter in `spares`.
 */
const recipeOf = ({ tid }: GoodsAmount): ForgeTemp | undefined => App.compose.resolveDic[tid];

/** Decomposes a line's spare pieces: at one key all that would not improve a part, or kind by kind as chosen. */
export class LuohouDeComposeView extends BaseUI<PartsOf<typeof decomposeSkin>> {
  constructor(private readonly line: Line) {
    super("LuohouDeComposeView", decomposeSkin);
  }

  private get spares(): GoodsInfo[] {
    return App.equip.getCurrSuitEquipByType(this.line).filter(recipeOf);
  }

  private get surplus(): GoodsAmount[] {
    const { wornBag } = App.equip.line(this.line);
    // The callback gives the piece worn at a part, or undefined for an empty one, as the measure
    // for the spares of that part.
    return mergeGoods(withoutBestSpares(this.spares, (part) => App.goods.getGoodsListByBagAndType(wornBag, part)[0]));
  }

  protected override initEvent(): void {
    this.onTap(this.parts.surplusBtn, this.askToDecompose);
    this.onTap(this.parts.chooseBtn, this.openChooser);
    // `initData` only sets parts and adds no listeners, so it can run again whenever the bag
    // changes.
    this.refreshOn([GEvent.NGODSUIT_BAGINFO], this.initData);
  }

  protected override initData(): void {
    // Read once, since the getter computes the list anew each time; the cells, the tip and the
    // yields then agree.
    const { surplus } = this;
    // A recipe's materials are multiplied by the count: three pieces that give 2 of a material
    // each make 6. The same material from different kinds is merged further down.
    const yields = surplus.flatMap((kind) => {
      const recipe = recipeOf(kind);
      return recipe ? multiplyGoods(materialsOf(recipe), kind.count) : [];
    });
    // Asks for at least 4 × 5 = 20 cells when there is something to show, and for none when the
    // list is empty, where the tip takes their place.
    this.parts.pieces.items = padCells(
      GoodsInfo.listOf(surplus),
      surplus.length > 0 ? ROWS_IN_SIGHT * COLUMNS : 0,
      COLUMNS,
    );
    this.parts.emptyTip.visible = surplus.length === 0;
    this.parts.yields.goods = formatGoodsList(mergeGoods(yields));
    const isFull = suitChecks.checkNGSuitBagFull(this.line);
    this.parts.hintTxt.text = Language.getString(isFull ? "smelting_for_drops" : "godsuit_resolve_rule");
    // The dot follows the full bag and not the mere presence of surplus pieces, so the button
    // stays quiet while there is room.
    showRedPoint(this.parts.surplusBtn, isFull);
  }

  private askToDecompose(): void {
    // What is confirmed is what is sent, whatever drops in while the question shows.
    const { surplus } = this;
    const confirm = () => {
      // One request goes out for each kind, with its whole count. The kinds have passed the recipe
      // filter, so the 0 only satisfies the type.
      for (const kind of surplus) GoodsMsgProxy.sendBaseCompose(recipeOf(kind)?.id ?? 0, kind.count);
    };
    if (surplus.length === 0) showTip("smelting29");
    else Alert.show(Language.getString("godsuit_resolve_ask"), { confirm });
  }

  private openChooser(): void {
    // Merging first gives one recipe for each kind, however many pieces of it there are.
    const recipes = mergeGoods(this.spares).flatMap((kind) => recipeOf(kind) ?? []);
    if (recipes.length === 0) showTip("smelting29");
    else App.ui.popup(screenOf(this.line), SmeltingAnalysisPop, null, recipes);
  }
}
