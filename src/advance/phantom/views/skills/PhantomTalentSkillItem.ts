/*
 * Draws a talent skill as a round button in two sizes. One function builds the layout from a side
 * length, and the skin made from it is all that sets the small class apart. show takes a skill's
 * row and whether it is selected, then sets the icon, the label, the highlight and the red point
 * from App.phd.god.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, Button, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { colors, ONE_LINE, outlinedText, slotHighlight, themeImage } from "@/widgets/theme";
import { phantomIcons } from "../../phantomArt";

/**
 * All sizes follow from side: at 100 the icon is 86 wide, the disc 94 and the button 118 high; at
 * 74 they are 60, 68 and 92.
 */
function itemSkin(id: string, side: number) {
  return skin(id, () => {
    const icon = iconView({ horizontalCenter: 0, top: 4, width: side - 14, height: side - 14 });
    const levelLab = outlinedText({ ...ONE_LINE, left: -12, right: -12, bottom: 0 });
    const iconDisplay = image({ right: -2, top: 0 });
    const highlight = slotHighlight({ left: 0, right: 0, top: -4, bottom: -8, visible: false });
    const disc = themeImage("round", { horizontalCenter: 0, top: 0, width: side - 6, height: side - 6 });
    return {
      root: group(
        { width: side, height: side + 18, touchThrough: false },
        disc,
        icon,
        levelLab,
        highlight,
        iconDisplay,
      ),
      parts: { icon, levelLab, iconDisplay },
      states: { selected: [alter(highlight, { visible: true })] },
    };
  });
}

const mainItemSkin = itemSkin("PhantomTalentSkillItem", 100);
const smallItemSkin = itemSkin("PhantomTalentSkillSmallItem", 74);

/** A talent skill in its group's tree. */
export class PhantomTalentSkillItem extends Button<PartsOf<typeof mainItemSkin>> {
  /**
   * The row last given to show; undefined while the place is empty.
   */
  uptemp: UpgradeTemp | undefined;

  constructor(itemLook = mainItemSkin) {
    super(itemLook);
  }

  show(row: UpgradeTemp | undefined, selected: boolean): void {
    const { icon, levelLab } = this.parts;
    const { god } = App.phd;
    this.uptemp = row;
    this.visible = row !== undefined;
    // The row and the visibility are set before this return, so an empty place is hidden and
    // forgets its old skill.
    if (!row) return;
    const level = god.getSkillGradeByType(row.sonType);
    // missingSkill gives undefined when nothing stands in the way.
    const isOpen = god.missingSkill(row) === undefined;
    this.currentState = selected ? "selected" : "";
    icon.set({ source: phantomIcons.getSkillIcon(row.p4 ?? 0), filters: isOpen ? [] : [UIFilter.getDarkFilter()] });
    // The order counts: a skill that is not open says so before its level is looked at. Each
    // branch sets the colour too, since the same button is used again for other skills.
    if (!isOpen) levelLab.set({ text: Language.getString("public010"), textColor: colors.warning });
    else if (level >= row.maxgrade) levelLab.set({ text: Language.getString("public014"), textColor: colors.gain });
    else levelLab.set({ text: `${row.name} ${level}`, textColor: colors.text });
    showRedPoint(this, god.skill(row).ok);
  }
}

export class PhantomTalentSkillSmallItem extends PhantomTalentSkillItem {
  constructor() {
    super(smallItemSkin);
  }
}
