import { Language } from "@/core/text/Language";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText, redDot, slotHighlight } from "@/widgets/theme";

export interface CollegePosition {
  ball: string;
  level: number;
  isRed: boolean;
}

const SIDE = 70;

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

  protected override dataChanged({ ball, level, isRed }: CollegePosition): void {
    const { ballImg, levelLab, redPointImg } = this.parts;
    ballImg.source = ball;
    levelLab.text = Language.getString("imm26", level);
    redPointImg.visible = isRed;
  }
}
