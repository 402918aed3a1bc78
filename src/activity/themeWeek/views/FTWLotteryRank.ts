/*
 * Sets up the race page for an activity of a theme week, taking its list, texts and link from the
 * theme that the activity's `p1` names.
 */
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { GiftRaceView } from "../../races/views/GiftRaceView";
import { RACE_SCENERY } from "../../races/views/RaceRankView";
import { THEMES, themeOf } from "../themes";

/** A race of a theme week, on this server or across servers. */
export class FTWLotteryRank extends GiftRaceView {
  constructor(activity: FunnyVo) {
    // Week 1 stands in when `p1` matches no theme, so the parent constructor still receives a
    // list.
    const { week, list, globalList, goTo } = themeOf(activity) ?? THEMES[1];
    super(activity.type === ActivityType.ThemeGuildRank ? globalList : list, activity, {
      how: Language.getString(`themeweek01_${week}`),
      goKey: `themeweek27_${week}`,
      go: () => TaskHelp.skip(goTo),
      scenery: RACE_SCENERY,
    });
  }
}
