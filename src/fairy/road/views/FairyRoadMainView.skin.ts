/*
 * Lays out the home page: a header with coins and shop button, the prestige panel, and a scroller
 * that takes the remaining height. The scroller holds the mode rows and, beneath them, the
 * player's figure on a pedestal. The rows are added to modeGroup by the view.
 */
import { column, group, row, scroller, skin, spacer } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { glassPanel, glow, hint, page, pedestal, smallPrimaryButton, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { PrestigeView } from "./growth/PrestigeView";

export const fairyRoadMainSkin = skin("FairyRoadMainView", () => {
  const coinView = moneyView();
  const shopBtn = smallPrimaryButton("road_shop");
  const prestigeView = new PrestigeView();
  // Kept apart from the figure below it, so the rows can be replaced without touching the rest of
  // the scroller.
  const modeGroup = column({ gap: spacing.md });
  const figure = new FigureView().set({ scaleX: 0.42, scaleY: 0.42 });
  // The figure hangs in a group of no size, which pins its origin to the middle, 44 above the
  // bottom, whatever its own measures are.
  const traveller = group(
    { height: 160 },
    glow({ horizontalCenter: 0, bottom: 10, width: 300, height: 160 }),
    pedestal({ horizontalCenter: 0, bottom: 22, width: 130, height: 42 }),
    group({ horizontalCenter: 0, bottom: 44, width: 0, height: 0 }, figure),
    hint("road_further", { left: 0, right: 0, bottom: 0, textAlign: "center" }),
  );
  const modes = scroller({ flex: 1 }, column({ gap: spacing.md }, modeGroup, traveller));
  const header = glassPanel(
    { gap: spacing.xs },
    row({ gap: spacing.sm }, coinView, spacer(), shopBtn),
    hint("fairyroad80"),
  );
  return {
    root: page({ gap: spacing.md }, header, prestigeView, modes),
    parts: { coinView, shopBtn, modes, modeGroup, figure },
  };
});
