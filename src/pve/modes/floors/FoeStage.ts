import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { glow, outlinedText, pedestal } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { guardOf } from "./rules";

/** At the height of his chest. */
const SEAL = { horizontalCenter: 0, bottom: 182 };

/** The guard of a floor on his pedestal. In a column, give it `flex: 1`. */
export class FoeStage extends Group {
  private readonly figure = new FigureView();
  private readonly foeTxt = outlinedText({ horizontalCenter: 0, bottom: 4, wordWrap: false });

  constructor() {
    super();
    const place = new Group();
    this.addChild(glow({ horizontalCenter: 0, bottom: 0, width: 300, height: 300 }));
    this.addChild(pedestal({ horizontalCenter: 0, bottom: 26 }));
    this.addChild(Object.assign(place, { horizontalCenter: 0, bottom: 62, width: 0, height: 0 })).addChild(this.figure);
    this.addChild(this.foeTxt);
  }

  /** A golden seal that turns behind the guard. */
  addSeal(): void {
    this.addChildAt(frameBone(SEAL), 1);
  }

  show(floor: number): void {
    const guard = guardOf(floor);
    if (guard) this.figure.updatePart(guard.model);
    this.foeTxt.text = guard?.name ?? "";
  }
}

export const foeStage = builder(FoeStage);
