/*
 * Draws one royal skill in the list of a slot: its icon, its name by quality, and a red point. The
 * skill row itself holds no grade, so dataChanged reads that from App.shikigami and asks
 * royalSoulChecks about the point. The highlight belongs to the skin, which switches it by the
 * selected state.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, redDot, slotHighlight, textSizes } from "@/widgets/theme";
import { ROYAL_SOUL_EVENTS, royalSoulChecks } from "../redPoints";
import { royalSoulIcons } from "../royalSoulArt";

const soulItemSkin = skin("SkgmRoyalSoulItem", () => {
  const iconImg = iconView({ horizontalCenter: 0, top: 6, width: 56, height: 56 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 8, size: textSizes.caption });
  // Left out of `parts`, since only the `selected` state below turns it on; code in the renderer
  // has no need to touch it.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 2, top: 2 });
  return {
    root: group({ width: 104, height: 90, touchThrough: false }, iconImg, nameLab, highlight, redPointImg),
    parts: { iconImg, nameLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A royal skill in the list of its slot. */
export class SkgmRoyalSoulItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof soulItemSkin>> {
  constructor() {
    super(soulItemSkin);
  }

  protected override initEvent(): void {
    // A feeding changes the grade or the held items but not the skill row, so the row has to be
    // refreshed on these events.
    this.refreshOn(ROYAL_SOUL_EVENTS);
  }

  protected override dataChanged(skill: UpgradeTemp): void {
    const { iconImg, nameLab, redPointImg } = this.parts;
    // Grade 0 means not yet activated and puts the grey filter on the icon; from grade 1 the empty
    // filter list takes it off again, which matters when a row is drawn anew.
    const grade = App.shikigami.getRoyalGradeBySontype(skill.sonType);
    iconImg.set({
      source: royalSoulIcons.getShikigamiRsTips(skill.icon ?? skill.sonType),
      filters: grade > 0 ? [] : [UIFilter.getGrayFilter()],
    });
    nameLab.set({ text: skill.name ?? "", quality: skill.qua ?? 0 });
    // Lights up if the skill can be raised, and also if just one of its parts can be fed.
    redPointImg.visible = royalSoulChecks.checkRSSkillPoint(skill);
  }
}
