import { RankType } from "@/social/ranks/RankType";

/** The numbers of the theme weeks, which their activities carry in `p1`. Each celebrates another part of the game. */
export const ThemeWeek = { Draws: 1, Refining: 2, LandGod: 3 } as const;
export type ThemeWeek = (typeof ThemeWeek)[keyof typeof ThemeWeek];

export interface Theme {
  week: ThemeWeek;
  /** Names its button on the left bar. */
  button: string;
  switchId: number;
  opener: "openThemeWeek" | "openThemeWeekReDemon" | "openThemeWeekLandGod";
  /** Leads to what counts. */
  goTo: number;
  list: RankType;
  /** The race across servers. That of the draws is run by guilds. */
  globalList: RankType;
}

export const THEMES: Readonly<Record<ThemeWeek, Theme>> = {
  [ThemeWeek.Draws]: {
    week: ThemeWeek.Draws,
    button: "theme_week",
    switchId: 385,
    opener: "openThemeWeek",
    goTo: 84,
    list: RankType.THEMEWEEK_RANK,
    globalList: RankType.DRAW_THEME_FM_RANK,
  },
  [ThemeWeek.Refining]: {
    week: ThemeWeek.Refining,
    button: "theme_week_redemon",
    switchId: 386,
    opener: "openThemeWeekReDemon",
    goTo: 146,
    list: RankType.TW_REDAMEN_RANK,
    globalList: RankType.REDAMEN_GLOBAL_RANK,
  },
  [ThemeWeek.LandGod]: {
    week: ThemeWeek.LandGod,
    button: "theme_week_landgod",
    switchId: 387,
    opener: "openThemeWeekLandGod",
    goTo: 151,
    list: RankType.TW_LANDGOD_RANK,
    globalList: RankType.LANDGOD_GLOBAL_RANK,
  },
};

/** The theme of an activity of a theme week. */
export const themeOf = ({ p1 }: { p1: number }): Theme | undefined =>
  Object.values(THEMES).find(({ week }) => week === p1);

/** Opening the frame for the first time sets this mark, which clears the first dot of its buttons. */
export const THEME_FLAG = 10_021;

/** The results of the theme draw go by this number, above those of the luck table. */
export const THEME_DRAW = 32_916;
