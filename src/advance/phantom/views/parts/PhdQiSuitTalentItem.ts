/*
 * One talent in the suit pop: the icon, name and description of a skill, dimmed until the suit
 * reaches the grade that unlocks it. The item's data carries only the ids and that grade; the
 * suit's present grade is read from App.phd when the data is set.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { column, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, spacing } from "@/widgets/theme";

const rowSkin = skin("PhdQiSuitTalentItem", () => {
  const icon = iconView({ width: 52, height: 52 });
  const nameLab = bodyText();
  const descLab = caption();
  const root = row({ gap: spacing.md }, icon, column({ flex: 1, gap: 2 }, nameLab, descLab));
  return { root, parts: { icon, nameLab, descLab } };
});

interface SuitTalent {
  skillId: number;
  suittype: number;
  /** The suit grade that unlocks it. */
  star: number;
}

export class PhdQiSuitTalentItem extends BaseItemRenderer<SuitTalent, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ skillId, suittype, star }: SuitTalent): void {
    const skill = TemplateManager.getSkillTempById(skillId);
    if (!skill) return;
    const { icon, nameLab, descLab } = this.parts;
    // A talent with star 3 sleeps at suit grades 0 to 2 and wakes at 3.
    const isAwake = App.phd.god.getSuitGrade(suittype) >= star;
    // The empty list takes the grey off again when the talent wakes.
    const filters = isAwake ? [] : [UIFilter.getGrayFilter()];
    icon.set({ source: IconManager.getSkillIconByIcon(skill.icon ?? 0), filters });
    // The unlocking grade is passed to both texts; the key decides how it is used.
    nameLab.richText = Language.getString(isAwake ? "phantom08" : "phantom09", skill.name, star);
    descLab.set({ richText: skill.desc ?? "", alpha: isAwake ? 1 : 0.6 });
  }
}
