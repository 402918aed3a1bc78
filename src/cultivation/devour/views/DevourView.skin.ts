/*
 * Lays out the devouring page from top to bottom: the years, the step cards, the kinds, the foods,
 * the details of the chosen food and the button that eats it. It holds no logic; DevourView fills
 * the parts and listens to them by the names returned here, so renaming a part means changing the
 * view too.
 */
import { column, group, image, list, row, scroller, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { NumberView } from "@/widgets/numbers/NumberView";
import {
  bodyText,
  caption,
  footer,
  heading,
  hint,
  insetPanel,
  page,
  primaryButton,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { DevourBtnItem } from "./DevourBtnItem";
import { DevourFoodItem } from "./DevourFoodItem";
import { StepCards } from "./StepCards";

export const devourViewSkin = skin("DevourView", () => {
  const yearImg = image({ height: 36 });
  const yearNum = new NumberView();
  const attrBtn = smallButton("devour09");
  // Has no caption here, because the view names it after the card that lies behind.
  const lookBtn = smallButton();
  const cards = new StepCards();
  // A selection is required here and in the food list, since the panels below describe the chosen
  // row.
  const kindList = list({ renderer: DevourBtnItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const foodList = list({ renderer: DevourFoodItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const foodItem = goodsItem();
  const nameLab = heading();
  const countLab = bodyText();
  // Tells either the stage that unlocks the food or what the next stage allows.
  const nextLab = caption();
  const attrLab = bodyText();
  const extraLab = caption();
  const swallowBtn = primaryButton("devour05");
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.md, height: 44 }, yearImg, group({ flex: 1, height: 30 }, yearNum), lookBtn, attrBtn),
      row({ justify: "center" }, cards),
      row({ justify: "center" }, kindList),
      insetPanel(scroller(foodList), hint("devour15", { textAlign: "center" })),
      insetPanel(
        { flex: 1 },
        row({ gap: spacing.md }, foodItem, column({ flex: 1, gap: spacing.xs }, nameLab, countLab, nextLab)),
        attrLab,
        extraLab,
      ),
      footer(swallowBtn),
    ),
    parts: {
      yearImg,
      yearNum,
      attrBtn,
      lookBtn,
      cards,
      kindList,
      foodList,
      foodItem,
      nameLab,
      countLab,
      nextLab,
      attrLab,
      extraLab,
      swallowBtn,
    },
  };
});
