/*
 * Lays out the fuel row and the step column one above the other. FireCostView shows the first in
 * the exp phase and the second in the step phase, so at most one is visible.
 */
import { column, list, row, skin } from "@/engine";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { costLine } from "@/widgets/kit/CostLine";
import { footer, primaryButton, secondaryButton, spacing } from "@/widgets/theme";

/** Both states are as high as each other, so that the figure above stays where it is. */
const HEIGHT = 100;

export const fireCostSkin = skin("FireCostView", () => {
  // Shares its row with getBtn; FireCostView shows the list if some fuel is held and the button if
  // none is.
  const fuelList = list({ renderer: GoodsItemRenderer, horizontal: true, gap: spacing.xs });
  const getBtn = secondaryButton("mount14");
  const upgradeBtn = primaryButton("pinion31");
  const costGroup = row({ height: HEIGHT, gap: spacing.lg, justify: "center" }, fuelList, getBtn, upgradeBtn);

  const stepCost = costLine();
  const stepBtn = primaryButton("fire_4");
  const stepGroup = column({ height: HEIGHT, gap: spacing.xs, justify: "center" }, stepCost, footer(stepBtn));

  return {
    root: column({ align: "stretch" }, costGroup, stepGroup),
    parts: { costGroup, fuelList, getBtn, upgradeBtn, stepGroup, stepCost, stepBtn },
  };
});
