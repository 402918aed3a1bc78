import { Group } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { glow, pedestal } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

const LIGHT = 260;

/** The season's boss on its pedestal. */
export class RelicBossStage extends Group {
  private readonly figure = new FigureView().set({ horizontalCenter: 0, bottom: 46 });

  constructor() {
    super();
    this.addChild(glow({ horizontalCenter: 0, verticalCenter: 10, width: LIGHT, height: LIGHT }));
    this.addChild(pedestal({ horizontalCenter: 0, bottom: 8 }));
    this.addChild(this.figure);
  }

  set camp(camp: CampTemp | undefined) {
    if (camp?.avate) this.figure.updatePart(camp.avate);
  }
}
