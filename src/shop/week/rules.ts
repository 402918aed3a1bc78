import { ConfigManager } from "@/core/config/ConfigManager";
import { asTexts } from "@/core/config/configParsers";
import { StaticData } from "@/core/config/StaticData";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { WeekPackData } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** "day,preview key" for the normal and the SVIP track. A day may have several. */
    WEEKLYPREVIEW_0: string[];
    WEEKLYPREVIEW_1: string[];
    /** "day,kind,logo,goods id": what the day is advertised with. */
    WEEKLYPREVIEW_2: string[];
    WEEKLYPREVIEW_3: string[];
  }
}
declare module "@/core/config/StaticData" {
  interface StaticValues {
    WEEK_PACK_DAY: number;
    /** The VIP grade that the SVIP track asks for. */
    WEEK_PACK_SVIP: number;
  }
}
for (const name of ["WEEKLYPREVIEW_0", "WEEKLYPREVIEW_1", "WEEKLYPREVIEW_2", "WEEKLYPREVIEW_3"] as const) {
  ConfigManager.instance.define(name, asTexts);
}

export const WEEK_PACK_SWITCH = 32720;

/** Asks for so many login days. */
export const LOGIN_DAYS_CONDITION = 74;

export const DayStatus = { Claimable: 0, Claimed: 1, Locked: 2 } as const;
export type DayStatus = (typeof DayStatus)[keyof typeof DayStatus];

const COMPLETE = 127;

const entriesOf = (name: "WEEKLYPREVIEW_0" | "WEEKLYPREVIEW_1" | "WEEKLYPREVIEW_2" | "WEEKLYPREVIEW_3", day: number) =>
  (ConfigManager.instance.getDataByName(name) ?? [])
    .map((entry) => entry.split(","))
    .filter(([entryDay]) => Number(entryDay) === day);

export const isDayClaimed = (mask: number, day: number): boolean => ((mask >> (day - 1)) & 1) === 1;

export function statusOfDay({ ld, os, vs }: WeekPackData, day: number, svip: boolean): DayStatus {
  if (day > ld) return DayStatus.Locked;
  return isDayClaimed(svip ? vs : os, day) ? DayStatus.Claimed : DayStatus.Claimable;
}

export const isWeekOver = ({ os, vs }: WeekPackData): boolean => os >= COMPLETE && vs >= COMPLETE;

export function rewardsOfDay(day: number, svip: boolean): GoodsAmount[] {
  return entriesOf(svip ? "WEEKLYPREVIEW_1" : "WEEKLYPREVIEW_0", day).flatMap(([, key]) => previewGoods(key));
}

/** The day, the kind, the number of its logo and the goods that it is advertised with. */
export function bigRewardOfDay(day: number, svip: boolean): number[] {
  return entriesOf(svip ? "WEEKLYPREVIEW_3" : "WEEKLYPREVIEW_2", day)[0]?.map(Number) ?? [];
}

/** Whether a player of this grade may take the rewards of a track. */
export const isTrackOpen = (svip: boolean, grade: number): boolean => !svip || grade >= StaticData.WEEK_PACK_SVIP;
