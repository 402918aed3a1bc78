/*
 * Lines up the activities of one draw as tabs and slips a ranking tab in among them. The
 * activities, the main one and the rank type are all read from `App.nyuwa`. The ranking page gets
 * a `road` whose `go` selects the main activity's tab again.
 */
import { ActivityHubFrame } from "@/activity/frame/views/ActivityHubFrame";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { RaceRankView } from "@/activity/races/views/RaceRankView";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { nyuwaTabIcon } from "../pictures";

const RANKS = "ranks";

/** The goddess's draw, what its places earn, and what goes with it. */
export class NyuwaDrawFrame extends ActivityHubFrame {
  constructor() {
    super(UIConst.NYUWA_DRAW, { background: sceneryName("nyuwa") });
  }

  protected activities(): readonly FunnyVo[] {
    return App.nyuwa.activities;
  }

  protected override tabOf(activity: FunnyVo): Tab {
    // The ranking tab's order of 1 lies between the main activity's 0 and the 2 that the others
    // share. The comparison is by identity, so `mainFunny` must be the very object that
    // `activities` holds.
    return { ...super.tabOf(activity), order: activity === App.nyuwa.mainFunny ? 0 : 2 };
  }

  protected override fixedTabs(): readonly Tab[] {
    const { mainFunny, rankType } = App.nyuwa;
    // A rank type of 0 counts as missing too.
    if (!mainFunny || !rankType) return [];
    const road = {
      how: Language.getString("nyuwa_rank_how"),
      goKey: "nyuwa_draw",
      go: () => this.pager.select(mainFunny.id),
    };
    return [
      {
        key: RANKS,
        label: "nyuwa_rank",
        name: "nyuwaRanks",
        order: 1,
        icon: (selected) => nyuwaTabIcon("ranks", selected),
        page: () => new RaceRankView(rankType, mainFunny, road),
      },
    ];
  }
}
