/*
 * Puts the expedition and its ranking side by side as two tabs, each with its own red dot.
 */
import { RankType } from "@/social/ranks/RankType";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { bandRankDot } from "../../ranks/addBandRank";
import { expeditionDot } from "../redPoints";
import { DivineExpeditionView } from "./DivineExpeditionView";
import { DivineRankView } from "./DivineRankView";
import { DivineTab } from "./DivineTab";

export class DivineExpeditionFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      { key: DivineTab.Expedition, label: "btm_place2", page: () => new DivineExpeditionView(), redDot: expeditionDot },
      {
        key: DivineTab.Ranks,
        label: "dexp_rank",
        // Given as a function, so that building the page is left to the tab frame.
        page: () => new DivineRankView(),
        redDot: bandRankDot(RankType.DIVINEXP_RANK),
      },
    ]);
  }
}
