/*
 * Lays out the compose page: the scrolling tree of categories on the left, and on the right the
 * recipes, the bench, the counter and the button. It holds no data; `ComposeView` fills the parts
 * that are returned by name and listens to them.
 */
import { CENTER, column, group, row, scroller, skin, tileList } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { costLine } from "@/widgets/kit/CostLine";
import { countSelector } from "@/widgets/kit/CountSelector";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { glow, hint, insetPanel, page, panel, pedestal, primaryButton, sectionHeading, spacing } from "@/widgets/theme";
import { SmeltingTopItem } from "./SmeltingTopItem";

/**
 * The view cuts a recipe's places at this number too, so the fourth goes to the cost line and not
 * to an icon.
 */
export const MATERIAL_SLOTS = 3;

export const composeViewSkin = skin("ComposeView", () => {
  const categories = column({ gap: spacing.md, padding: [spacing.xs, 0] });
  // The selected item is the view's current recipe, hence the required selection.
  const recipeList = tileList({
    renderer: SmeltingTopItem,
    columns: 4,
    gap: 4,
    lineGap: 6,
    alignSelf: "center",
    requireSelection: true,
  });
  const product = goodsItem({ ...CENTER, size: 96 });
  const stand = pedestal({ horizontalCenter: 0, verticalCenter: 52, scaleX: 0.7, scaleY: 0.7 });
  const productGroup = group({ flex: 1 }, glow({ ...CENTER, width: 220, height: 220 }), stand, product);
  const nameTxt = qualityLabel({ textAlign: "center", size: 22 });
  const materials = Array.from({ length: MATERIAL_SLOTS }, () => goodsItem());
  const wornHint = hint("smelting_worn", { textAlign: "center" });
  const cost = costLine();
  const counter = countSelector();
  const composeBtn = primaryButton("smelting36");
  const bench = panel(
    { flex: 1, padding: [spacing.md, spacing.xs] },
    productGroup,
    nameTxt,
    sectionHeading("smelting_materials"),
    row({ gap: spacing.lg, justify: "center" }, ...materials),
    wornHint,
    cost,
  );
  // Kept apart from its panel because the view scrolls it to the chosen category.
  const treeScroller = scroller({ flex: 1 }, categories);
  const tree = insetPanel({ width: 116, padding: [spacing.sm, 0] }, treeScroller);
  const work = column({ flex: 1, gap: spacing.md }, recipeList, bench, counter, composeBtn);
  // Only what the view reads or changes is in `parts`; a new name there also reaches its type
  // through `PartsOf`.
  return {
    root: page(row({ flex: 1, gap: spacing.sm, align: "stretch" }, tree, work)),
    parts: {
      categories,
      treeScroller,
      recipeList,
      product,
      productGroup,
      nameTxt,
      materials,
      wornHint,
      cost,
      counter,
      composeBtn,
    },
  };
});
