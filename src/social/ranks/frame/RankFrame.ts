/*
 * Builds the rank screen as a frame of two tabs, one for the server's own lists and one for those
 * of all servers. The frame gets its tabs as data: TabFrame is handed functions for icon, page and
 * dot, which read the current state when called.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RankType } from "../RankType";
import { rankTabIcon } from "../rankArt";
import { crossRankTabs } from "../rankScreen";
import { hasCrossRankTask, RANK_EVENTS, rankChecks } from "../redPoints";
import { RankView } from "./RankView";

/** The rank screen. The lists of all servers have a tab once there are some. */
export class RankFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          label: "rank89",
          title: "rank_json.rank_title_png",
          icon: (selected) => rankTabIcon(RankType.rank_cap, selected),
          page: () => new RankView(),
          redDot: { check: rankChecks.checkRankZanRP, events: RANK_EVENTS },
        },
        {
          key: 1,
          label: "rank_cross",
          icon: (selected) => rankTabIcon(RankType.cross_rank_cap, selected),
          // With no such list the tab stays away, and its page is not needed; lazyPage leaves the
          // import of CrossRankView until then.
          shown: () => crossRankTabs().length > 0,
          page: lazyPage("CrossRankView", () => import("./CrossRankView")),
          redDot: { check: hasCrossRankTask, events: RANK_EVENTS },
        },
      ],
      { background: sceneryName("ranks") },
    );
  }
}
