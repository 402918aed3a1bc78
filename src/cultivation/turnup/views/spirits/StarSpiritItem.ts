/*
 * Draws one cell of the star spirits: a bare slot, or a spirit's effect with its grade over it,
 * opening StarSpiritSkillPop on a tap. The cell holds at most one effect, which it makes from the
 * row's modulstr and disposes of whenever its data is set again.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { group, type PartsOf, skin } from "@/engine";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import { slideIn } from "@/widgets/lists/slideIn";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptySlot, ONE_LINE, outlinedText } from "@/widgets/theme";
import { StarSpiritSkillPop } from "./StarSpiritSkillPop";

const SIZE = 104;
/** The cells that rise as the pop-up opens, and how far. */
const ENTRANCE = { cells: 16, drop: 86 };

const starSpiritItemSkin = skin("StarSpiritItem", () => {
  const slot = emptySlot({ width: SIZE, height: SIZE });
  // Inset by 10 on each side: 104 - 20 leaves 84 for the effect.
  const effectGroup = group({ x: 10, y: 10, width: SIZE - 20, height: SIZE - 20 });
  const gradeLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 4 });
  return {
    root: group({ width: SIZE, height: SIZE, touchThrough: false }, slot, effectGroup, gradeLab),
    parts: { effectGroup, gradeLab },
  };
});

/** A cell of the star spirits; `null` leaves it empty. */
export class StarSpiritItem extends BaseItemRenderer<UpgradeTemp | null, PartsOf<typeof starSpiritItemSkin>> {
  override elastic = false;
  private effect: MeanEffect | undefined;

  constructor() {
    super(starSpiritItemSkin);
  }

  protected override initEvent(): void {
    // An empty cell carries null, so tapping it does nothing.
    this.onTap(this, () => this.data && App.ui.popup(UIConst.TURNUP, StarSpiritSkillPop, null, this.data));
  }

  protected override dataChanged(spirit: UpgradeTemp | null): void {
    const { effectGroup, gradeLab } = this.parts;
    // Runs ahead of the return below, so empty cells take part in the entrance too.
    slideIn(this, this.itemIndex, ENTRANCE);
    // Has to happen before the return for an empty cell; otherwise a cell that loses its spirit
    // would go on showing the old effect, and a refreshed one would stack a second on top.
    this.effect?.dispose();
    this.effect = undefined;
    gradeLab.visible = spirit !== null;
    if (!spirit?.modulstr) return;
    this.effect = effectGroup.addChild(App.uiEffFactory.getUIEffect(spirit.modulstr));
    gradeLab.text = Language.getString("public028", App.turnup.getXingLingGrade(spirit.sonType));
  }
}
