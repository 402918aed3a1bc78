import { CpBeautyAwakePopUI } from "@/advance/shared/views/popups/CpBeautyAwakePopUI";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { awakeningGift } from "../../growth/gifts";

/** Awakens a companion, which earns a reward. The card album, which does not know companions, opens it by its name. */
export class SkgAwakePopUI extends CpBeautyAwakePopUI {
  protected override rewardsOf({ sonType }: UpgradeTemp): GoodsAmount[] {
    return awakeningGift(sonType);
  }
}
