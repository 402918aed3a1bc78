/*
 * Adds a panel of cost, arrow and results to the shared alert window, between the message and the
 * check box.
 */
import { type PartsOf, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { arrowRight, insetPanel, spacing } from "../theme";
import { alertWindow } from "./BaseAlert.skin";

/** Three icons, and a glimpse of a fourth that invites a drag. */
const RESULTS_MAX_WIDTH = 280;

export const upgradeAlertSkin = skin("BaseUpgradeAlert", () => {
  const costItem = goodsItem({ isDisplayZero: true });
  const arrow = arrowRight();
  const results = rewardStrip({ maxWidth: RESULTS_MAX_WIDTH });
  // The panel is a part of its own, so that it can be hidden whole when there is neither cost nor
  // yield.
  const goodsGroup = insetPanel(
    { padding: spacing.md },
    row({ gap: spacing.md, justify: "center" }, costItem, arrow, results),
  );
  const { root, parts } = alertWindow(goodsGroup);
  // The shared parts are passed on, since `AlertView` fills and wires them.
  return { root, parts: { ...parts, goodsGroup, costItem, arrow, results } };
});

export type UpgradeAlertParts = PartsOf<typeof upgradeAlertSkin>;
