/*
 * Draws a school's skills in two forms: a cell of the full list, with its stars or the way to get
 * it, and a slot for a worn skill. Books and shentong share both, because the data carries the
 * school and rulesOf picks the matching rules. Levels, worn slots and red dots are asked of those
 * rules at each drawing, so nothing is kept in the cells.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { slideIn } from "@/widgets/lists/slideIn";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, redDot, textSizes, themeImage, tick } from "@/widgets/theme";
import type { School } from "../protocol";
import { SkillSlot, slotSkin } from "./SkillSlot";

const ICON = 72;
const STAR_SCALE = 0.5;
/** The skills that rise as the page opens, and how far. */
const ENTRANCE = { cells: 20, drop: 60 };

/** A skill of a school, in its list. */
export interface SchoolSkill {
  school: School;
  row: UpgradeTemp;
}

const allItemSkin = skin("SealedBookAllItem", () => {
  const icon = iconView({ ...CENTER, width: ICON, height: ICON });
  const lockImg = lock(CENTER);
  const wornImg = tick({ left: 0, top: 0, width: 26, height: 26 });
  const redPointImg = redDot({ right: 0, top: 0 });
  const nameLab = qualityLabel({ ...ONE_LINE, size: textSizes.caption, textAlign: "center" });
  const starView = generalStarView({ ...CENTER, maxStar: 5, scaleX: STAR_SCALE, scaleY: STAR_SCALE });
  // Shares one 22 high strip with the stars, so just one of the two may be visible at a time.
  const conditionLab = caption({ ...ONE_LINE, left: 0, right: 0, textAlign: "center" });
  return {
    root: column(
      { width: 112, gap: 2, touchThrough: false },
      group(
        { width: 88, height: 84, alignSelf: "center" },
        themeImage("round", CENTER),
        icon,
        lockImg,
        wornImg,
        redPointImg,
      ),
      nameLab,
      group({ height: 22 }, starView, conditionLab),
    ),
    parts: { icon, lockImg, wornImg, redPointImg, nameLab, starView, conditionLab },
  };
});

/** A skill in the list of its school; one that is not learned says how to get it. */
export class SealedBookAllItem extends BaseItemRenderer<SchoolSkill, PartsOf<typeof allItemSkin>> {
  constructor() {
    super(allItemSkin);
  }

  protected override dataChanged({ school, row }: SchoolSkill): void {
    const { parts } = this;
    const rules = App.skillGrowth.rulesOf(school);
    const { sonType, qua = 0, name = "", icon = 0, desc = "" } = row;
    const { star, grade } = rules.levelsOf(sonType);
    // Grade 0 means not learned, whatever the star says; the filter, lock, stars and name all hang
    // on this.
    const isLearned = grade > 0;
    slideIn(this, this.itemIndex, ENTRANCE);
    parts.icon.set({
      source: IconManager.getSkillIconByIcon(icon),
      filters: isLearned ? [] : [UIFilter.getDarkFilter()],
    });
    // The lock and the condition go together and are the reverse of the stars in the next line.
    parts.lockImg.visible = parts.conditionLab.visible = !isLearned;
    parts.starView.set({ visible: isLearned, currStar: star });
    parts.conditionLab.text = desc;
    // The school's slots hold son types, so a skill is marked as worn when its own is among them.
    parts.wornImg.visible = rules.slots.includes(sonType);
    // A skill at grade 12 shows its name and the "public105" text filled with 12; one not learned
    // shows the bare name.
    parts.nameLab.set({ text: isLearned ? `${name} ${Language.getString("public105", grade)}` : name, quality: qua });
    parts.redPointImg.visible = rules.canRaise(sonType);
  }
}

/** What a slot holds: a son type, or an `InlaySlot`. */
export interface SchoolSlot {
  school: School;
  /**
   * Above 0 it is a son type; 0 and below mean that no skill is in the slot.
   */
  held: number;
}

const bookSlotSkin = slotSkin("SealedBookItem", 56);

/** A slot for a worn skill. */
export class SealedBookItem extends SkillSlot<SchoolSlot> {
  constructor() {
    super(bookSlotSkin);
  }

  protected override dataChanged({ school, held }: SchoolSlot): void {
    const rules = App.skillGrowth.rulesOf(school);
    // The position in the list serves as the slot number for the rules, so the list must keep the
    // order of the slots. A slot that holds a skill never counts as locked, even if its terms are
    // not met.
    const isLocked = held <= 0 && !rules.isFree(this.itemIndex);
    // Three cases come out of this: a skill's row for a filled slot, the level it waits for on a
    // locked one, and neither for a slot that is free but empty.
    this.show(
      held > 0 ? rowOf(school.skill, held) : undefined,
      isLocked ? Language.getString("public119", rules.termsOf(this.itemIndex).level) : undefined,
    );
  }
}
