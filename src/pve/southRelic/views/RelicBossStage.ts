/*
 * Draws a glow, a pedestal and a scaled figure on top of each other, and changes the figure when
 * `camp` is set.
 */
import { Group, group } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { glow, pedestal } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

const LIGHT = 260;
/** Leaves room for the name above. */
const SCALE = 0.66;

/** The season's boss on its pedestal. */
export class RelicBossStage extends Group {
  private readonly figure = new FigureView().set({ scaleX: SCALE, scaleY: SCALE });
  private model = "";

  constructor() {
    super();
    this.addChild(glow({ horizontalCenter: 0, verticalCenter: 10, width: LIGHT, height: LIGHT }));
    this.addChild(pedestal({ horizontalCenter: 0, bottom: 8 }));
    this.addChild(group({ horizontalCenter: 0, bottom: 46, width: 0, height: 0 }, this.figure));
  }

  set camp({ avate = "" }: Partial<CampTemp>) {
    // A refresh with the same model stops here, before the figure is touched; a camp without
    // `avate` counts as the empty model.
    if (avate === this.model) return;
    this.model = avate;
    this.figure.updatePart(avate);
  }
}
