/*
 * Draws a still picture of a child: a scaled-down figure in its gear, with the name below it. The
 * constructor wraps the passed data in a ChildVO to find the row and the quality, then sets both
 * parts once, so a changed child needs a new instance.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { Component, group, type PartsOf, skin } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { ONE_LINE, textSizes } from "@/widgets/theme";
import { ChildVO } from "../../model/ChildVO";
import type { ChildShown } from "../../model/protocol";
import { dressFigure } from "../gear/dressFigure";

const CELL = { width: 96, height: 126 } as const;
const FIGURE = { x: -17, y: 0, scaleX: 0.36, scaleY: 0.36 } as const;

const infoItemSkin = skin("ChildInfoItem", () => {
  const figure = cardFigure({ ...FIGURE, includeInLayout: false });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 0, size: textSizes.caption });
  return { root: group({ ...CELL, touchChildren: false }, figure, nameLab), parts: { figure, nameLab } };
});

/** A child of another player, as it is dressed. */
export class ChildInfoItem extends Component<PartsOf<typeof infoItemSkin>> {
  constructor(shown: ChildShown) {
    super(infoItemSkin);
    const { temp, qua } = new ChildVO(shown);
    // Without a row there is nothing to dress or to name, so the cell keeps its fixed size and
    // stays blank.
    if (!temp) return;
    dressFigure(this.parts.figure, temp, shown);
    this.parts.nameLab.set({ text: temp.name ?? "", quality: qua });
  }
}
