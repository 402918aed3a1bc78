/*
 * Lays out the merge pop-up: the present gem and the next one side by side, then the attribute
 * comparison, the cost and the two buttons.
 */
import { row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { costLine } from "@/widgets/kit/CostLine";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { arrowRight, footer, insetPanel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";

export const gemMergePopSkin = skin("GemMergePop", () => {
  const gemItem = goodsItem({ showNumTxt: false });
  const nextItem = goodsItem({ showNumTxt: false });
  // Arrow and next gem form one group, so hiding nextGroup takes both away for a gem that merges
  // into nothing further.
  const nextGroup = row({ gap: spacing.lg }, arrowRight(), nextItem);
  const attrs = attrComparison();
  const cost = costLine();
  const removeBtn = secondaryButton("store_remove");
  const mergeBtn = primaryButton("store_merge");
  const gems = row({ gap: spacing.lg, justify: "center" }, gemItem, nextGroup);
  const frameGroup = popGroup(undefined, gems, insetPanel(attrs), cost, footer(removeBtn, mergeBtn));
  return { root: frameGroup, parts: { frameGroup, gemItem, nextItem, nextGroup, attrs, cost, removeBtn, mergeBtn } };
});
