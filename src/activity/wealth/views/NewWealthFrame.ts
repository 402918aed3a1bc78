/*
 * Gathers the wealth god's activities as tabs of one hub frame. The list comes from
 * `wealthActivities`, and tabs are built by the parent class, except that the cross rank gets its
 * own button and a ranking page with a way to the draw.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import type { Tab } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { crossTab } from "../../frame/views/crossTab";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { RaceRankView } from "../../races/views/RaceRankView";
import { wealthActivities } from "../wealthActivities";

/** The activities of the wealth god. It opens with an activity type. */
export class NewWealthFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return wealthActivities();
  }

  protected override tabOf(activity: FunnyVo): Tab {
    if (activity.type !== ActivityType.WealthCrossRank) return super.tabOf(activity);
    const road = {
      how: Language.getString("wealth_race_how"),
      goKey: "wealth_race_go",
      go: () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.WealthGodDraw),
      scenery: "wealth_god",
    };
    // The parent's tab is spread first, so that the button and page below replace its own and the
    // rest is kept.
    return {
      ...super.tabOf(activity),
      button: () => crossTab(activity),
      page: () => new RaceRankView(RankType.WEALTH_CROSS_RANK, activity, road),
    };
  }
}
