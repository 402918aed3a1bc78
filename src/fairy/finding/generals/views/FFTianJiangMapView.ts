import { NODE_WIDTH } from "@/cultivation/turnup/views/fairies/SearchFairyNode.skin";
import { Group } from "@/engine";
import { frameMetrics } from "@/widgets/theme";
import { generalNodes } from "../../rules/generals";
import { FFTianJiangNode } from "./FFTianJiangNode";

const TOP = 70;
/** Room for a general with his order and the spoils of his mission. */
const STEP = 252;
/** They stand in two ranks, the right one half a step lower. */
const RANKS = [40, frameMetrics.width - 40 - NODE_WIDTH] as const;

/** The camp of the heavenly generals. */
export class FFTianJiangMapView extends Group {
  constructor() {
    super();
    const nodes = generalNodes();
    this.set({ width: frameMetrics.width, height: TOP + (STEP * (nodes.length + 1)) / 2 + STEP / 2 });
    for (const [index, node] of nodes.entries()) {
      const [x = 0, y] = [RANKS[index % 2], TOP + (STEP * index) / 2];
      this.addChild(new FFTianJiangNode(node).set({ x, y }));
    }
  }
}
