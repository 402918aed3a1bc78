/*
 * Stacks the grade heading and the attribute comparison in a panel above the cost line. The panel
 * takes the height left over, and ForgingStView fills all three on each `updateView`.
 */
import { column, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { goldPanel, heading, spacing } from "@/widgets/theme";

export const forgingStViewSkin = skin("ForgingStView", () => {
  const gradeTxt = heading();
  const attrs = attrComparison();
  const cost = costLine();
  const panel = goldPanel({ flex: 1, gap: spacing.xs, justify: "center" }, row({ justify: "center" }, gradeTxt), attrs);
  return { root: column({ gap: spacing.sm }, panel, cost), parts: { gradeTxt, attrs, cost } };
});
