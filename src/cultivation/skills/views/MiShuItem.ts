/*
 * Draws the two kinds of cell on the secret arts page: an art in the lower list and a tab in the
 * upper one. Both hold only a number and look up the rest when drawn, so the shared secret events
 * are enough to bring them up to date.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SkillTrack } from "@/battle/skills/protocol";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { iconView } from "@/widgets/items/BaseIconView";
import { slideIn } from "@/widgets/lists/slideIn";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, redDot, slotHighlight, textSizes } from "@/widgets/theme";
import { skillChecks } from "../redPoints";
import { SECRET_EVENTS } from "../skillEvents";

export const MISHU_CELL = { width: 96, height: 112 } as const;
/** The arts that rise as the page opens, and how far. */
const ENTRANCE = { cells: 6, drop: 60 };

const cellSkin = skin("MiShuItem", () => {
  // The picture ends at 76 of the cell's 112 (6 + 70), which leaves the foot for the name.
  const icon = iconView({ horizontalCenter: 0, top: 6, width: 70, height: 70 });
  const nameLab = qualityLabel({
    ...ONE_LINE,
    left: 4,
    right: 4,
    bottom: 10,
    size: textSizes.caption,
    textAlign: "center",
  });
  // Hidden until the selected state turns it on; no other code touches it, so it is not among the
  // parts.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  return {
    root: group({ ...MISHU_CELL, touchThrough: false }, icon, nameLab, highlight, redPointImg),
    parts: { icon, nameLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A secret art, by its son type. */
export class MiShuItem extends BaseItemRenderer<number, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(SECRET_EVENTS);
  }

  protected override dataChanged(sonType: number): void {
    const { icon, nameLab, redPointImg } = this.parts;
    // A son type without a row falls back to an empty name, quality 0 and picture 0 instead of
    // throwing.
    const { name = "", qua = 0, icon: picture = 0 } = rowOf(SkillTrack.Secret, sonType) ?? {};
    const isActive = App.skill.getMiShuStar(sonType) > 0;
    slideIn(this, this.itemIndex, ENTRANCE);
    // The empty list matters: it takes the dark filter off once the art has its first star.
    icon.set({ source: IconManager.getSkillIconByIcon(picture), filters: isActive ? [] : [UIFilter.getDarkFilter()] });
    nameLab.set({ text: name, quality: qua });
    redPointImg.visible = skillChecks.checkMiShuRed(sonType);
  }
}

/** A tab of the secret arts. */
export class MiShuTogItem extends ToggleBtnItem2<number> {
  protected override initEvent(): void {
    this.refreshOn(SECRET_EVENTS);
  }

  override refreshView(): void {
    // A tab that has not been given its number yet has no label or red dot to look up.
    if (this.data === undefined) return;
    // The label's key is built from the tab number: tab 142 reads "upgradecard142".
    this.parts.labelDisplay.text = Language.getString(`upgradecard${this.data}`);
    showRedPoint(this, skillChecks.checkMiShuTogRed(this.data));
  }
}
