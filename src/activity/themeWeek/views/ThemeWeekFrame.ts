import { App } from "@/core/App";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { themeActivities } from "../themeActivities";
import { THEME_FLAG, ThemeWeek } from "../themes";
import { FTWLotteryRank } from "./FTWLotteryRank";

const LISTS: readonly number[] = [ActivityType.ThemeRank, ActivityType.ThemeGuildRank];

/** The activities of a theme week. It opens with an activity type and the week's number. */
export class ThemeWeekFrame extends ActivityHubFrame {
  private week: number = ThemeWeek.Draws;

  /** @param week Absent when it is only turned to another tab. */
  override preData(type?: TabKey, week?: unknown): void {
    if (week !== undefined) this.week = Number(week);
    super.preData(type, week);
  }

  protected override initView(): void {
    App.funny.setClickFlag(THEME_FLAG);
  }

  protected activities(): readonly FunnyVo[] {
    return themeActivities(this.week);
  }

  protected override tabOf(activity: FunnyVo): Tab {
    const tab = super.tabOf(activity);
    return LISTS.includes(activity.type) ? { ...tab, page: () => new FTWLotteryRank(activity) } : tab;
  }

  protected override paramsOf({ type }: FunnyVo): [TabKey, unknown] {
    return [type, this.week];
  }
}
