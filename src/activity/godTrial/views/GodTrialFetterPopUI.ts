/*
 * Shows the members of the recommended companion group side by side, with a note that names the
 * group. The cards come from `CompanionGroups`, and `rowOf` turns each into the template row that
 * a `GodTrialFetterItem` draws. The content is set once in `initData`; this class listens to no
 * event.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { skeletonAt } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, skin } from "@/engine";
import { ShikigamiItem } from "@/shikigami/frame/views/ShikigamiItem";
import { CompanionGroups } from "@/shikigami/groups/CompanionGroups";
import { SkgmType } from "@/shikigami/model/protocol";
import { BonesData } from "@/widgets/bones/BonesData";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, spacing } from "@/widgets/theme";
import { RECOMMENDED_GROUP } from "../rules";

/** A tap tells what the companion is; nothing is grown here. */
class GodTrialFetterItem extends ShikigamiItem {
  protected override initEvent(): void {
    super.initEvent();
    // `this.data` is read at the tap, so the tip fits the row shown at that moment. `parseInt`
    // keeps the leading digits of `cost`: "1001_5" would give 1001, and a missing cost gives 0.
    this.onTap(this, () => App.goods.showGoodsTips(Number.parseInt(String(this.data?.cost ?? 0), 10)));
  }

  /**
   * Keeps the dot off here, whatever the parent class would answer.
   */
  protected override checkRedPoint(): boolean {
    return false;
  }
}

const popSkin = skin("GodTrialFetterPopUI", () => {
  const cardList = list({ renderer: GodTrialFetterItem, horizontal: true, gap: spacing.xl });
  const halo = skeletonAt(BonesData.PROMO_SHOW, { horizontalCenter: 0, verticalCenter: 0 });
  const cards = group({ alignSelf: "center" }, halo, cardList);
  const noteLab = bodyText({ textAlign: "center" });
  const frameGroup = popGroup("god_trial_bond", cards, noteLab);
  return { root: frameGroup, parts: { frameGroup, cardList, noteLab } };
});

/** Two companions that are stronger together. */
export class GodTrialFetterPopUI extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("GodTrialFetterPopUI", popSkin);
  }

  protected override initData(): void {
    const { cardList, noteLab } = this.parts;
    const { rules } = CompanionGroups.instance;
    const cards = rules.fetterProgress(RECOMMENDED_GROUP)?.members.map(({ card }) => card) ?? [];
    // A member without a card, or whose card has no row, becomes an empty array, which `flatMap`
    // drops, so the list gets no gaps.
    cardList.items = cards.flatMap((card) => (card && rowOf(card.masType, card.sonType)) ?? []);
    noteLab.text = Language.getString("god_trial_bond_note", rowOf(SkgmType.Group, RECOMMENDED_GROUP)?.name ?? "");
  }
}
