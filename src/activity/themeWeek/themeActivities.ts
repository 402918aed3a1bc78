/*
 * Decides which tabs a theme week has, whether it can open and when its dot shows. `openThemeOf`
 * finds the theme of an activity and hands over to `openTheme`, which needs the theme's switch and
 * at least one tab.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { activitiesDot } from "../frame/activityRedPoint";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { THEME_FLAG, type Theme, themeOf } from "./themes";

/** The tabs of a theme week. Its button, its red dot and its frame all read this list. */
export const themeActivities = (week: number): FunnyVo[] => App.funny.getThemeWeekByType(week).filter(isAllowed);

export function openTheme({ week, switchId }: Theme, type = 0): void {
  if (!isopen(switchId)) return;
  // Type 0 stands for no choice and becomes the treasure tab.
  const params = [type || ActivityType.ThemeTreasure, week] as const;
  const isAhead = App.funny.getThemeWeekNextTime(week) !== undefined;
  // With no tabs the player gets a tip, which depends on whether another such week is due.
  // Otherwise a frame that is already open is updated with the new tab, and only if that fails is
  // one opened.
  if (themeActivities(week).length === 0) showTip(isAhead ? "theme_week_ahead" : "public035");
  else if (!App.ui.updateFrame(UIConst.THEMEWEEK, params)) App.ui.open(UIConst.THEMEWEEK, ...params);
}

/** Opens the theme week that an activity belongs to, on its tab. */
export function openThemeOf(activity: FunnyVo | undefined): void {
  const theme = activity && themeOf(activity);
  if (theme) openTheme(theme, activity.type);
}

/**
 * The click mark has no week in it, so one mark serves the dots of all themes. After it is set,
 * only the dots of the activities count, and a closed switch silences both.
 */
export const themeDot = ({ week, switchId }: Theme): RedDot =>
  dotWhile(
    () => isopen(switchId, false),
    anyDot(
      { check: () => !App.funny.checkHasClick(THEME_FLAG), events: [GEvent.CLICKFLAG] },
      activitiesDot(() => themeActivities(week)),
    ),
  );
