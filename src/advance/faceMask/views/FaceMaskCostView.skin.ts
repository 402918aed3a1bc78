/*
 * Lays out a centred row of three things: what can be devoured over the upgrade button, the
 * breakthrough's cost over its own button, and a stamp. The factory creates the widgets first, has
 * `above` stack the two groups, and returns the root together with the named parts, through which
 * a view fills them and switches them on and off.
 */
import { column, type DisplayObject, list, row, skin } from "@/engine";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, primaryButton, secondaryButton, spacing, stamp } from "@/widgets/theme";

/** With or without food and a price, it is as high, so that the figure above stays where it is. */
const ROW_HEIGHT = 84;

export const faceMaskCostSkin = skin("FaceMaskCostView", () => {
  const foodList = list({ renderer: GoodsItemRenderer, horizontal: true, gap: spacing.xs });
  const sourceBtn = secondaryButton("facemask_2");
  const sourceGroup = column({ gap: spacing.xs, align: "center" }, sourceBtn, caption("facemask_10"));
  const upgradeBtn = secondaryButton("facemask_12");
  const breakCost = costLine();
  const breakBtn = primaryButton("facemask_break");
  const devourGroup = above(upgradeBtn, foodList, sourceGroup);
  const breakGroup = above(breakBtn, breakCost);
  const topImg = stamp("public014");
  return {
    root: row({ gap: spacing.lg, justify: "center" }, devourGroup, breakGroup, topImg),
    parts: { devourGroup, foodList, sourceGroup, sourceBtn, upgradeBtn, breakGroup, breakCost, breakBtn, topImg },
  };
});

/** A button below what it takes. */
function above(button: DisplayObject, ...taken: DisplayObject[]) {
  // Aligning to the end sets whatever is taken at the bottom of the fixed height, right on top of
  // the button.
  return column(
    { align: "center", gap: spacing.xs },
    row({ height: ROW_HEIGHT, justify: "center", align: "end" }, ...taken),
    button,
  );
}
