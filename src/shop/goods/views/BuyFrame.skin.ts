/*
 * Lays out the buy dialog: the item beside its texts, then the selector, the cost and the button.
 */
import { column, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { costLine } from "@/widgets/kit/CostLine";
import { countSelector } from "@/widgets/kit/CountSelector";
import { caption, colors, footer, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";

export const buyFrameSkin = skin("BuyFrame", () => {
  const itemView = goodsItem();
  const nameTxt = heading({ textAlign: "left" });
  const haveTxt = caption();
  const limitTxt = caption();
  // In the warning colour, as it tells why the place where the item is used is closed.
  const useTxt = caption({ textColor: colors.warning });
  const selectorView = countSelector();
  const costView = costLine();
  const buyBtn = primaryButton("7");
  const frameGroup = popGroup(
    "shop6",
    insetPanel(
      { padding: spacing.lg },
      row({ gap: spacing.lg }, itemView, column({ flex: 1, gap: 6 }, nameTxt, haveTxt, limitTxt, useTxt)),
    ),
    selectorView,
    row({ gap: spacing.sm, justify: "center" }, caption("shop42", { wordWrap: false }), costView),
    footer(buyBtn),
  );
  // `BaseBuyFrame` takes its part types from here, so these names must match the ones it uses. The
  // caption before the cost is left out because it stays as it is.
  return {
    root: frameGroup,
    parts: { frameGroup, itemView, nameTxt, haveTxt, limitTxt, useTxt, selectorView, costView, buyBtn },
  };
});
