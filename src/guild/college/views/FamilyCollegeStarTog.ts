/*
 * Draws one position of a discipline as a ball with its level and red dot, and celebrates a rise
 * in level. The renderer remembers the position it showed last and compares the new one with it,
 * so callers must hand over a new object for each state: one altered in place would be compared
 * with itself.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText, redDot, slotHighlight } from "@/widgets/theme";

export interface CollegePosition {
  slot: number;
  ball: string;
  level: number;
  isRed: boolean;
}

/**
 * Side of the square root; its half, 35, is where the bursts are centred.
 */
export const SIDE = 70;

/**
 * The highlight is left out of the parts because only the selected state changes it.
 */
const positionSkin = skin("FamilyCollegeStarTog", () => {
  const ballImg = image({ ...CENTER, width: 60, height: 60 });
  const levelLab = outlinedText({ horizontalCenter: 0, bottom: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, ballImg, levelLab, highlight, redPointImg),
    parts: { ballImg, levelLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** One of a discipline's six elements or stars. */
export class FamilyCollegeStarTog extends BaseItemRenderer<CollegePosition, PartsOf<typeof positionSkin>> {
  constructor() {
    super(positionSkin);
  }

  private last: CollegePosition | undefined;

  protected override dataChanged(position: CollegePosition): void {
    const { slot, ball, level, isRed } = position;
    const { ballImg, levelLab, redPointImg } = this.parts;
    ballImg.source = ball;
    levelLab.text = Language.getString("imm26", level);
    redPointImg.visible = isRed;
    // The slot must match too, since a renderer may be given another discipline. Slot 12 going
    // from level 3 to 4 flashes; going from slot 12 at level 3 to slot 13 at level 4 does not, nor
    // does the first data a renderer gets.
    if (this.last?.slot === slot && this.last.level < level) this.flash();
    this.last = position;
  }

  private flash(): void {
    const burst = (key: string) => this.addChild(App.uiEffFactory.getBurst(key, SIDE / 2, SIDE / 2));
    // The second burst starts only once the first reports that it is complete, so the two play in
    // turn.
    burst(EffectData.QIANGHUA).on("complete", () => burst(EffectData.JS_BAODIAN_XIAO));
  }
}
