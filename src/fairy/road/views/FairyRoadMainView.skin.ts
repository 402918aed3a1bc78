import { column, row, scroller, skin, spacer } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { glassPanel, hint, page, smallPrimaryButton, spacing } from "@/widgets/theme";

export const fairyRoadMainSkin = skin("FairyRoadMainView", () => {
  const coinView = moneyView();
  const shopBtn = smallPrimaryButton("road_shop");
  const modeGroup = column({ gap: spacing.md });
  const header = glassPanel(
    { gap: spacing.xs },
    row({ gap: spacing.sm }, coinView, spacer(), shopBtn),
    hint("fairyroad80"),
  );
  return {
    root: page({ gap: spacing.md }, header, scroller({ flex: 1 }, modeGroup)),
    parts: { coinView, shopBtn, modeGroup },
  };
});
