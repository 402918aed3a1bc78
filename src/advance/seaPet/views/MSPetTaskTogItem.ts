import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock } from "@/widgets/theme";
import { forerunnerOf } from "../petRules";
import { petTaskDot, seaPetChecks } from "../redPoints";

/** Whether a pet's tasks still wait for those of its forerunner. */
export const isPetLocked = (pet: UpgradeTemp): boolean =>
  App.mspet.getStarGrade(pet.sonType) === 0 && forerunnerOf(pet) > 0 && !App.mspet.checkHasFinish(forerunnerOf(pet));

/** A pet above its tasks: ticked once owned, dark under a lock until its tasks begin. */
export class MSPetTaskTogItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  /** In the place of the tick, off the pet's face. */
  private readonly lockImg = lock({ left: 10, top: 10, width: 26, height: 26 });

  constructor() {
    super(cardItemSkin);
  }

  protected override initView(): void {
    this.parts.starView.visible = false;
    this.addChild(this.lockImg);
    this.refreshOn(petTaskDot.events);
  }

  protected override dataChanged(pet: UpgradeTemp): void {
    const { cardIcon, conditionLab, wearImg, redPointImg } = this.parts;
    const owned = App.mspet.getStarGrade(pet.sonType) > 0;
    const locked = isPetLocked(pet);
    cardIcon.set({
      source: App.mspet.system.art.card(pet.icon ?? 0),
      filters: owned || locked ? [UIFilter.getDarkFilter()] : [],
    });
    nameCard(this.parts, pet);
    conditionLab.set({ visible: locked, text: Language.getString("mspet_locked") });
    wearImg.visible = owned;
    this.lockImg.visible = locked;
    redPointImg.visible = seaPetChecks.checkMseaPetTaskRPByStype(pet.sonType);
  }
}
