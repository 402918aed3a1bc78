import { skeletonAt } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, skin } from "@/engine";
import { ShikigamiItem } from "@/shikigami/frame/views/ShikigamiItem";
import { BonesData } from "@/widgets/bones/BonesData";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, spacing } from "@/widgets/theme";
import { BOND } from "../rules";

/** A tap tells what the companion is; nothing is grown here. */
class GodTrialFetterItem extends ShikigamiItem {
  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this, () => App.goods.showGoodsTips(Number.parseInt(String(this.data?.cost ?? 0), 10)));
  }

  protected override checkRedPoint(): boolean {
    return false;
  }
}

const popSkin = skin("GodTrialFetterPopUI", () => {
  const cardList = list({ renderer: GodTrialFetterItem, horizontal: true, gap: spacing.xl });
  const halo = skeletonAt(BonesData.PROMO_SHOW, { horizontalCenter: 0, verticalCenter: 0 });
  const cards = group({ alignSelf: "center" }, halo, cardList);
  const frameGroup = popGroup("god_trial_bond", cards, bodyText("god_trial_bond_note", { textAlign: "center" }));
  return { root: frameGroup, parts: { frameGroup, cardList } };
});

/** Two companions that are stronger together. */
export class GodTrialFetterPopUI extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("GodTrialFetterPopUI", popSkin);
  }

  protected override initData(): void {
    const cards = BOND.map((sonType) => UpgradeTempCate.getTempByParams(SHIKIGAMI_CARDS, sonType, 1));
    this.parts.cardList.items = cards.filter((card): card is UpgradeTemp => card !== undefined);
  }
}
