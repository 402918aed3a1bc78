/*
 * Makes the tabs of the soaring hub from the list that `App.soaring` keeps. An activity whose type
 * has an entry in `SOARING_LISTS` gets a `SoaringRank` page bound to that list, and the others
 * keep the tab that the parent class makes.
 */
import { App } from "@/core/App";
import type { Tab } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { crossTab } from "../../frame/views/crossTab";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { SOARING_LISTS } from "../rules";
import { SoaringRank } from "./SoaringRank";

/** The soaring race and the activities round it. It opens with an activity type. */
export class SoaringFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.soaring.activities;
  }

  protected override tabOf(activity: FunnyVo): Tab {
    const { type } = activity;
    const list = SOARING_LISTS[type];
    if (!list) return super.tabOf(activity);
    const tab = { ...super.tabOf(activity), page: () => new SoaringRank(list, activity) };
    // Only the race across servers swaps its button as well; the page set above stays in the copy.
    return type === ActivityType.SoaringCrossRank ? { ...tab, button: () => crossTab(activity) } : tab;
  }
}
