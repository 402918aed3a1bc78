/*
 * Lists the trial's packs under a banner whose button opens the bond pop-up. `PackListView` gets
 * the banner, the row class and the end time; this class adds which packs to show.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { column } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { goalProgress } from "@/shop/packs/goalProgress";
import { PackListView } from "@/shop/packs/PackListView";
import { pageBanner, smallPrimaryButton, spacing } from "@/widgets/theme";
import { EARNED_LINES } from "../rules";

function trialBanner() {
  const bondBtn = smallPrimaryButton("god_trial_bond", { name: "bondBtn", alignSelf: "center" });
  bondBtn.on("tap", () => void App.ui.showPopup("GodTrialFetterPopUI"));
  return column({ alignSelf: "center", gap: spacing.sm }, pageBanner("god_trial_jpg"), bondBtn);
}

/** Its heading names the goal of a pack that is earned. */
class GodTrialPackItem extends GiftPackItem {
  /**
   * A pack with a price keeps the usual limit text; one whose price is missing or 0 shows its goal
   * progress.
   */
  protected override limitOf(pack: GiftPackTemp): string {
    return pack.price ? super.limitOf(pack) : goalProgress(pack);
  }
}

/** The packs of the trial: what draws earn, and what is for sale. */
export class GodTrialView extends PackListView {
  constructor() {
    super("GodTrialView", { banner: trialBanner, row: GodTrialPackItem, endSecond: () => App.gt.endSecond });
  }

  protected override packs(): GiftPackTemp[] {
    return [...EARNED_LINES.flatMap((line) => App.gt.getIndulTemps(line)), ...App.gt.getDrawTemps];
  }
}
