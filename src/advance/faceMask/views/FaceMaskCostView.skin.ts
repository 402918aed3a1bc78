import { column, list, row, skin } from "@/engine";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, primaryButton, secondaryButton, spacing } from "@/widgets/theme";

/** With or without food and a price, it is as high, so that the figure above stays where it is. */
const ROW_HEIGHT = 84;

export const faceMaskCostSkin = skin("FaceMaskCostView", () => {
  const foodList = list({ renderer: GoodsItemRenderer, horizontal: true, gap: spacing.xs });
  const sourceBtn = secondaryButton("facemask_2");
  const sourceGroup = column({ gap: spacing.xs, align: "center" }, sourceBtn, caption("facemask_10"));
  const breakCost = costLine();
  const upgradeBtn = secondaryButton("facemask_12");
  const breakBtn = primaryButton("facemask_break");
  return {
    root: column(
      { align: "stretch", gap: spacing.xs },
      row({ height: ROW_HEIGHT, gap: spacing.lg, justify: "center" }, foodList, sourceGroup, breakCost),
      footer(upgradeBtn, breakBtn),
    ),
    parts: { foodList, sourceGroup, sourceBtn, breakCost, upgradeBtn, breakBtn },
  };
});
