/*
 * Lists the player's active star spirits, each with its name, grade and what it gives at that
 * grade. The list is read once in initData and no event is bound, so it shows the state as it was
 * on opening. When no spirit is active, a note is shown.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, insetPanel, ONE_LINE, qualityColor, rowPlate, spacing } from "@/widgets/theme";

const starSpiritAttrSkin = skin("StarSpiritAttrItem", () => {
  const nameLab = bodyText();
  const attrLab = caption();
  return { root: rowPlate(column({ flex: 1, gap: 4 }, nameLab, attrLab)), parts: { nameLab, attrLab } };
});

class StarSpiritAttrItem extends ItemRenderer<UpgradeTemp, PartsOf<typeof starSpiritAttrSkin>> {
  constructor() {
    super(starSpiritAttrSkin);
  }

  protected override dataChanged(spirit: UpgradeTemp): void {
    // A grade of 0 or none is taken as 1, so that the name and the description both speak of the
    // first grade.
    const grade = App.turnup.getXingLingGrade(spirit.sonType) || 1;
    const color = qualityColor(spirit.qua ?? 0);
    // The quality colour is passed into the language text as a parameter instead of being set on
    // the label, so it has to go through richText.
    this.parts.nameLab.richText = Language.getString("turnup069", color, spirit.name ?? "", grade);
    this.parts.attrLab.richText = App.turnup.getDescByTemp(spirit, grade);
  }
}

const starSpiritAllAttrSkin = skin("StarSpiritAllAttrPop", () => {
  const spiritList = list({ renderer: StarSpiritAttrItem, gap: spacing.sm });
  const emptyLab = caption("turnup_spirit_none", { textAlign: "center" });
  const frameGroup = popGroup(
    "turnup068",
    bodyText("public098", ONE_LINE),
    insetPanel(scroller({ height: 360 }, spiritList), emptyLab),
  );
  return { root: frameGroup, parts: { frameGroup, spiritList, emptyLab } };
});

/** What all star spirits of the player give. */
export class StarSpiritAllAttrPop extends BasePopFrame<PartsOf<typeof starSpiritAllAttrSkin>> {
  constructor() {
    super("StarSpiritAllAttrPop", starSpiritAllAttrSkin);
  }

  protected override initData(): void {
    // A missing list counts as an empty one, which keeps the length test below valid.
    const spirits = App.turnup.getAllActiveXLTemp() ?? [];
    this.parts.spiritList.items = spirits;
    this.parts.emptyLab.visible = spirits.length === 0;
  }
}
