import { isAllowed } from "@/activity/frame/listedActivities";
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { RelicTab } from "./protocol";

/** The activity behind each page. */
export const RELIC_PAGES: Readonly<Record<RelicTab, number>> = {
  [RelicTab.Boss]: ActivityType.SouthOption,
  [RelicTab.Shop]: ActivityType.SouthShop,
  [RelicTab.Tasks]: ActivityType.SouthTasks,
  [RelicTab.Pack]: ActivityType.SouthPack,
  [RelicTab.Pack2]: ActivityType.SouthPack2,
  [RelicTab.Charge]: ActivityType.SouthCharge,
  [RelicTab.GuildTasks]: ActivityType.SouthGuildTasks,
};

/** The present ones, in the order of their tabs. */
export const relicActivities = (): FunnyVo[] =>
  Object.values(RELIC_PAGES)
    .flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? [])
    .filter(isAllowed);
