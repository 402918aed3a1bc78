/*
 * Draws the skill of one realm as an icon and a description, dimmed until the player's grade
 * reaches that realm. dataChanged finds the skill through the realm row, compares the grades and
 * fills both parts; lockedText words the grey variant.
 */
import { App } from "@/core/App";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, rowPlate } from "@/widgets/theme";

const ICON = 64;
const LOCKED_ALPHA = 0.45;
/** The colour of the values in a skill's description, and theirs while it is locked. */
const VALUE_COLOR = "#41ff28";
const LOCKED_COLOR = "#989898";

const skillItemSkin = skin("TurnupBdSkillItem", () => {
  const icon = iconView({ width: ICON, height: ICON });
  const descLab = bodyText({ flex: 1 });
  return { root: rowPlate(icon, descLab), parts: { icon, descLab } };
});

/** A skill that comes with a realm. */
export class TurnupBdSkillItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof skillItemSkin>> {
  constructor() {
    super(skillItemSkin);
  }

  protected override initEvent(): void {
    // Whether the skill is learned depends on the player's grade, which can change while the row
    // keeps the same data.
    this.refreshOn(["TURNUP_GRADE_UPDATE"]);
  }

  protected override dataChanged(realm: UpgradeTemp): void {
    const skill = TemplateManager.getSkillTempById(realm.skillid ?? 0);
    if (!skill) return;
    const { icon, descLab } = this.parts;
    // The realm's own grade is enough: if it is 30, a player at 30 has learned the skill and one
    // at 29 has not.
    const isLearned = App.player.turnupInfo.grade >= UpgradeTemplate.getGradeByTid(realm.tid);
    icon.set({ icon: IconManager.getSkillIconByIcon(skill.icon ?? 0), alpha: isLearned ? 1 : LOCKED_ALPHA });
    descLab.richText = Language.getString(
      "skilldesc6",
      skill.name ?? "",
      isLearned ? (skill.desc ?? "") : lockedText(skill, realm),
    );
  }
}

/** In grey, with the realm that it takes. */
function lockedText({ desc = "" }: SkillTemp, { p5 = 0, desc: realm = "" }: UpgradeTemp): string {
  // The swap is case-sensitive, so a value colour written in capitals in the description would not
  // turn grey. Of the realm's `desc` only the first two characters are shown.
  return Language.getString("turnup041", desc.replaceAll(VALUE_COLOR, LOCKED_COLOR), p5, realm.slice(0, 2));
}
