import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { GiftRaceView } from "../../races/views/GiftRaceView";
import { RACE_SCENERY } from "../../races/views/RaceRankView";
import { THEMES, themeOf } from "../themes";

/** The race of a theme week, among players or among their guilds. */
export class FTWLotteryRank extends GiftRaceView {
  constructor(activity: FunnyVo) {
    const { week, list, goTo } = themeOf(activity) ?? THEMES[1];
    const isOfGuilds = activity.type === ActivityType.ThemeGuildRank;
    super(isOfGuilds ? RankType.DRAW_THEME_FM_RANK : list, activity, {
      how: Language.getString(`themeweek01_${week}`),
      goKey: `themeweek27_${week}`,
      go: () => TaskHelp.skip(goTo),
      scenery: RACE_SCENERY,
    });
  }
}
