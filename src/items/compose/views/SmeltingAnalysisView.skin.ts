/*
 * Lays out the decomposition tab: a bench on top with the goods, an arrow, its yields and a
 * counter, then a scrolling grid of what can be broken down, then two buttons. The bench and the
 * empty tip sit in the same panel, and the view class shows one or the other depending on whether
 * a recipe is selected. The background picture lies behind the page because it comes first in the
 * root group.
 */
import { COVER, column, FILL, group, image, list, row, scroller, skin, tileList } from "@/engine";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countSelector } from "@/widgets/kit/CountSelector";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  arrowRight,
  footer,
  insetPanel,
  page,
  panel,
  primaryButton,
  secondaryButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { SmeltingMergeItem } from "./SmeltingMergeItem";

/**
 * Also used by the view to pad the grid, so that padding and layout agree on the row length.
 */
export const COLUMNS = 5;

export const analysisViewSkin = skin("SmeltingAnalysisView", () => {
  // The number is hidden here, as the counter below sets how many are broken down.
  const source = goodsItem({ showNumTxt: false });
  const nameTxt = qualityLabel({ textAlign: "center", size: 22 });
  const yieldList = list({ renderer: GoodsItemRenderer2, horizontal: true, gap: spacing.sm });
  const counter = countSelector();
  const bench = column(
    { flex: 1, gap: spacing.lg, justify: "center" },
    nameTxt,
    row({ gap: spacing.md, justify: "center" }, source, arrowRight(), yieldList),
    counter,
  );
  const emptyTip = emptyListTip("smelting_nothing");
  const goodsList = tileList({
    renderer: SmeltingMergeItem,
    columns: COLUMNS,
    gap: 12,
    lineGap: 10,
    justify: "center",
  });
  const batchBtn = secondaryButton("smelting52");
  const analyBtn = primaryButton("smelting23");
  const body = page(
    panel({ height: 260, justify: "center" }, bench, emptyTip),
    sectionHeading("smelting42"),
    insetPanel({ flex: 1 }, scroller({ flex: 1 }, goodsList)),
    footer(batchBtn, analyBtn),
  );
  return {
    root: group(FILL, image("bag_smelting_bg_jpg", COVER), body),
    parts: { bench, source, nameTxt, yieldList, counter, emptyTip, goodsList, batchBtn, analyBtn },
  };
});
