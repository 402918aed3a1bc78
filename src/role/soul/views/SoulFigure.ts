import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";

const SIDE = 176;
const FEET = 158;
const SCALE = 0.62;

/** The creature of a soul, a body or a suit of bones, in the middle of its page. */
export class SoulFigure extends Group {
  private readonly figureView = this.addChild(new FigureView()).set({ x: SIDE / 2, y: FEET, includeInLayout: false });

  constructor() {
    super();
    this.set({ width: SIDE, height: SIDE, touchChildren: false });
    this.figureView.scale = SCALE;
  }

  set model(model: string) {
    this.figureView.updatePart(model, AvatarConsts.PART_BODY);
  }
}

export const soulFigure = builder(SoulFigure);
