/*
 * Lays out one node for each fairy down a long page, beneath a hint that says how many searches
 * earn a keepsake. The height follows from the number of nodes; without any, only the hint
 * remains.
 */
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { Language } from "@/core/text/Language";
import { Group } from "@/engine";
import { frameMetrics, hint } from "@/widgets/theme";
import { TurnupPrivilege } from "../../protocol";
import { SEARCHES_PER_KEEPSAKE } from "../../rules/fairies";
import { SearchFairyNode } from "./SearchFairyNode";
import { NODE_WIDTH } from "./SearchFairyNode.skin";

/** Beneath the day's count, which stays in place. */
const HINT_TOP = 58;
const TOP = 90;
const STEP = 224;
/** The path winds from side to side. */
const SIDES = [60, 300, 150] as const;

/** The fairies along their winding path. */
export class SearchFairyMapView extends Group {
  constructor() {
    super();
    const nodes = PrivilegeTempCate.instance.getAllSontype(TurnupPrivilege.Fairy) ?? [];
    // Five fairies give 90 + 224 * 5 = 1210.
    this.set({ width: frameMetrics.width, height: TOP + STEP * nodes.length });
    const words = Language.getString("turnup_keepsake", SEARCHES_PER_KEEPSAKE);
    this.addChild(hint({ text: words, textAlign: "center", width: frameMetrics.width, y: HINT_TOP }));
    for (const [index, node] of nodes.entries()) {
      // The sides repeat after three nodes: 60, 300, 150, then 60 again. The index stays within
      // the list, so the centred fallback serves the type.
      const x = SIDES[index % SIDES.length] ?? (frameMetrics.width - NODE_WIDTH) / 2;
      this.addChild(new SearchFairyNode(node).set({ x, y: TOP + STEP * index }));
    }
  }
}
