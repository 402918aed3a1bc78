/*
 * Draws one blood line as a cell that places itself at a fixed point round the beast.
 * `dataChanged` takes the place from the cell's index, the icon from the row and the grade from
 * `App.family`. The dot comes from `bloodVerdict`, the rule that also drives the dot on the raise
 * button.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { familyBloodIcon } from "../beastArt";
import { bloodVerdict } from "../blood";

/** Where the lines lie round the beast, from the middle of the page. */
const PLACES = [
  [-150, -162],
  [150, -162],
  [-186, -52],
  [186, -52],
  [-150, 58],
  [150, 58],
] as const;

const bloodItemSkin = skin("FamilyMonsterBloodItem", () => {
  const icon = iconView({ ...CENTER, width: 66, height: 66 });
  const gradeLab = outlinedText({ horizontalCenter: 0, bottom: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  return {
    root: group({ width: 76, height: 76, touchThrough: false }, icon, gradeLab, highlight, redPointImg),
    parts: { icon, gradeLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** One line of the beast's blood. */
export class FamilyMonsterBloodItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof bloodItemSkin>> {
  constructor() {
    super(bloodItemSkin);
  }

  /**
   * Goods matter as well as grades, since gaining or spending a currency changes whether a raise
   * is possible.
   */
  protected override initEvent(): void {
    this.refreshOn([GEvent.FAMILY_BLOOD, GEvent.GOODS_UPDATE]);
  }

  protected override dataChanged(line: UpgradeTemp): void {
    const { icon, gradeLab, redPointImg } = this.parts;
    const grade = App.family.getBloodGrade(line.sonType);
    // Six places are set. Index 2 gives [-186, -52], left of the middle and a little above it; an
    // index past 5 takes the first place.
    const [horizontalCenter, verticalCenter] = PLACES[this.itemIndex] ?? PLACES[0];
    // These offsets rely on the `ConstraintLayout` that the page gives its list.
    this.set({ horizontalCenter, verticalCenter });
    icon.source = familyBloodIcon(line.icon ?? 0);
    gradeLab.text = Language.getString("public105", grade);
    redPointImg.visible = bloodVerdict(line, grade, countHeld).ok;
  }
}
