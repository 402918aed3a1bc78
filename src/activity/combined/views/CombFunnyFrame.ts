/*
 * Supplies the tabs of the combined activity's frame: the list from `App.cf`, plus a preview while
 * the task activity exists. The base class makes the tab of each activity, and the two rank
 * activities keep that tab but swap its page for a ranking.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import type { Tab } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { RACE_SCENERY, RaceRankView } from "../../races/views/RaceRankView";
import { CombFPrePageView } from "./CombFPrePageView";

/**
 * A type that is missing here keeps the page that the base class gives it.
 */
const LISTS: Readonly<Record<number, RankType>> = {
  [ActivityType.CombinedRank]: RankType.COMB_FUNNY_PER_RANK,
  [ActivityType.CombinedGuildRank]: RankType.COMB_FUNNY_FAM_RANK,
};

const PREVIEW: Tab = {
  key: "preview",
  label: "comb_preview",
  title: "comb_title",
  icon: (selected) =>
    selected ? IconManager.getFunnyIconByType("comb_preview") : IconManager.getFunnyUnSelIconByType("comb_preview"),
  // A function, so the page is not built together with this constant.
  page: () => new CombFPrePageView(),
};

/** The combined activity: what each day brings, and then its activities. It opens with an activity type. */
export class CombFunnyFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.cf.getAllCombFunny();
  }

  protected override fixedTabs(): readonly Tab[] {
    // Without the task activity `getFunnyDay` can only answer 1, so a preview would have no real
    // day to mark.
    return App.funny.getCombFunnyTaskVo() ? [PREVIEW] : [];
  }

  protected override tabOf(activity: FunnyVo): Tab {
    const list = LISTS[activity.type];
    if (!list) return super.tabOf(activity);
    const road = {
      how: Language.getString("comb_how"),
      goKey: "comb_go",
      // The ranking's button jumps to the task tab through an event, so this page needs no hold on
      // the frame.
      go: () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.CombinedTasks),
      scenery: RACE_SCENERY,
    };
    // `page` has to follow the spread to replace the one from the base class.
    return { ...super.tabOf(activity), page: () => new RaceRankView(list, activity, road) };
  }
}
