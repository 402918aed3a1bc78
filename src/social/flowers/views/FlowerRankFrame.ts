/*
 * Builds a frame with one tab for each of the two flower lists. Tab, icon, page and red dot all
 * derive from the rank type, which is also the key of the tab.
 */
import { anyDot } from "@/core/redpoint/RedDot";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ranksDot } from "../../ranks/kit/ranksDot";
import { RankType } from "../../ranks/RankType";
import { rankTabIcon } from "../../ranks/rankArt";
import { flowerDot } from "../flowerChecks";
import { FlowerRankMainView } from "./FlowerRankMainView";

/**
 * `flowerDot` is shared, so flowers to send or a gift to claim light both tabs; only the
 * `ranksDot` part differs between them.
 */
const listTab = (type: RankType, label: string): Tab => ({
  key: type,
  label,
  icon: (selected) => rankTabIcon(type, selected),
  page: () => new FlowerRankMainView(type),
  redDot: anyDot(ranksDot(type), flowerDot),
});

/** The two lists of the flower event: who has given the most, and who was given the most. */
export class FlowerRankFrame extends TabFrame {
  constructor(id: string) {
    const tabs = [
      listTab(RankType.FLOWER_SP_RANK, "flower_list_sent"),
      listTab(RankType.FLOWER_LT_RANK, "flower_list_got"),
    ];
    super(id, tabs, { background: sceneryName("flowers") });
  }
}
