/*
 * Draws a small icon with a name for one worn skill and opens the skill's pop-up on a tap.
 * Everything is set in the constructor and nothing refreshes it later, so another skill needs a
 * new item.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Component, column, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { ONE_LINE, textSizes } from "@/widgets/theme";
import { BOOKS, type School } from "../protocol";

const wornSkillSkin = skin("WornSkillItem", () => {
  const icon = iconView({ width: 56, height: 56, alignSelf: "center" });
  const nameLab = qualityLabel({ ...ONE_LINE, size: textSizes.caption, textAlign: "center" });
  return { root: column({ width: 78, gap: 2, touchThrough: false }, icon, nameLab), parts: { icon, nameLab } };
});

/** A skill that somebody wears. A tap tells what it is, and how far one's own has come. */
export class WornSkillItem extends Component<PartsOf<typeof wornSkillSkin>> {
  constructor(school: School, sonType: number) {
    super(wornSkillSkin);
    // The row comes from the skill table of the school, not from the wearer. The pop-up gets this
    // same row and reads the grades from App.skillGrowth, which is why it shows the player's own
    // progress. Without a row the name stays empty.
    const row = rowOf(school.skill, sonType);
    const { icon, nameLab } = this.parts;
    icon.source = IconManager.getSkillIconByIcon(row?.icon ?? 0);
    nameLab.set({ text: row?.name ?? "", quality: row?.qua ?? 0 });
    this.on("tap", () => {
      void App.ui.showPopup(school === BOOKS ? "SealedBookItemView" : "ShentongSkillItemView", row);
    });
  }
}
