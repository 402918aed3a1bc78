import { packGoal } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { CallingPackItem } from "@/shop/packs/CallingPackItem";
import { goalProgress } from "@/shop/packs/goalProgress";
import { PackListView } from "@/shop/packs/PackListView";
import { BannerBaseView } from "@/widgets/progress/BannerBaseView";
import { targetPacks } from "../targetPacks";

/** Names the goal, and how far the player has come. */
class ModelTargetItem extends CallingPackItem {
  protected override titleOf(pack: GiftPackTemp): string {
    return packGoal(pack) || super.titleOf(pack);
  }

  protected override noteOf(): string {
    return "";
  }

  protected override limitOf(pack: GiftPackTemp): string {
    return goalProgress(pack);
  }
}

/** The packs of a line of growth, each for sale or to claim once the player has come that far. */
export class ModelTargetView extends PackListView {
  private line = 0;

  constructor() {
    super("ModelTargetView", { banner: () => new BannerBaseView().set({ alignSelf: "center" }), row: ModelTargetItem });
  }

  preData(line: number, banner = 0): void {
    const { bannerImg } = this.parts;
    this.line = line;
    if (bannerImg instanceof BannerBaseView) bannerImg.type = banner;
    this.updateView();
  }

  protected override packs(): readonly GiftPackTemp[] {
    return targetPacks(this.line);
  }
}
