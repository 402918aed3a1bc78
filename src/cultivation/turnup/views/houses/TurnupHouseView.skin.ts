/*
 * Lays out the page of houses: an empty strip of land for the buildings, with the money display,
 * the spirits button and a line of rules above it.
 */
import { FILL, group, skin } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { frameMetrics, hint, roundButton, spacing } from "@/widgets/theme";
import { housePicture } from "../../turnupArt";

export const houseViewSkin = skin("TurnupHouseView", () => {
  const money = moneyView({ right: frameMetrics.margin, top: spacing.md });
  // The strip has a fixed width and is centred, so positions of houses count from its left edge,
  // not the screen's.
  const land = group({ horizontalCenter: 0, top: 0, bottom: 0, width: frameMetrics.width });
  const spiritBtn = roundButton(housePicture("spirits"), "turnup_spirits", {
    left: frameMetrics.margin,
    top: spacing.md,
  });
  const rule = hint("turnup_house_rule", { left: 0, right: 0, bottom: spacing.md, textAlign: "center" });
  return { root: group(FILL, land, money, spiritBtn, rule), parts: { land, money, spiritBtn } };
});
