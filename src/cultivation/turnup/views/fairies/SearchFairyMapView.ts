import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { Group } from "@/engine";
import { frameMetrics } from "@/widgets/theme";
import { TurnupPrivilege } from "../../protocol";
import { SearchFairyNode } from "./SearchFairyNode";
import { NODE_WIDTH } from "./SearchFairyNode.skin";

const TOP = 80;
const STEP = 190;
/** The path winds from side to side. */
const SIDES = [60, 300, 150] as const;

/** The fairies along their winding path. */
export class SearchFairyMapView extends Group {
  constructor() {
    super();
    const nodes = PrivilegeTempCate.instance.getAllSontype(TurnupPrivilege.Fairy) ?? [];
    this.set({ width: frameMetrics.width, height: TOP + STEP * nodes.length });
    for (const [index, node] of nodes.entries()) {
      const x = SIDES[index % SIDES.length] ?? (frameMetrics.width - NODE_WIDTH) / 2;
      this.addChild(new SearchFairyNode(node).set({ x, y: TOP + STEP * index }));
    }
  }
}
