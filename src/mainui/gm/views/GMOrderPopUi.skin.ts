/*
 * Lays out one pop-up for both kinds of command: a goods search with its list, the input fields,
 * and the button that sends.
 */
import { column, list, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, inputBox, insetPanel, primaryButton, spacing, textInput } from "@/widgets/theme";
import { GMOrderGoodsItem, GMOrderListItem } from "./gmRows";

export const gmOrderPopSkin = skin("GMOrderPopUi", () => {
  const searchInput = textInput("gm_search");
  const goodsList = list({ renderer: GMOrderGoodsItem, gap: spacing.xs });
  // Hidden at first, so the plain pop-up shows only its fields; `GMOrderGoodsPopUi` turns it on.
  const goodsGroup = column(
    { gap: spacing.sm, visible: false },
    inputBox(searchInput),
    insetPanel({ padding: spacing.sm }, scroller({ height: 340 }, goodsList)),
  );
  const fieldList = list({ renderer: GMOrderListItem, gap: spacing.sm });
  const okBtn = primaryButton("538");
  const frameGroup = popGroup(undefined, goodsGroup, fieldList, footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, goodsGroup, searchInput, goodsList, fieldList, okBtn } };
});
