import { asNumberRows } from "@/core/config/configParsers";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type DailyWindow, windowsOf } from "../campaign/schedule";

/** When a rare monster visits each camp. */
export const rareWindows = (): DailyWindow[] =>
  windowsOf(asNumberRows(TemplateManager.getConfigText("UNREAL_MONSTER_TIME")));

/** The card whose star a pack asks for, as condition 113 names it, and that star. */
export const cardOf = ({ p4 = "" }: GiftPackTemp): number => Number(p4);
export const starOf = ({ value1 = 0 }: GiftPackTemp): number => value1;
