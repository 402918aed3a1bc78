/*
 * Draws one skin as a tab that bears the name from its row, for the list in `EudemonFourGlodPop`;
 * a missing name leaves it empty.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { ItemRenderer, type PartsOf } from "@/engine";
import { subTabSkin } from "@/widgets/theme";

/** One of the four gods to choose from. */
export class EudemonSkinItem extends ItemRenderer<UpgradeTemp, PartsOf<typeof subTabSkin>> {
  constructor() {
    super(subTabSkin);
  }

  protected override dataChanged({ name = "" }: UpgradeTemp): void {
    this.parts.labelDisplay.text = name;
  }
}
