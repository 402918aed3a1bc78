import { IconManager } from "@/core/resources/IconManager";
import type { DayPacks } from "./protocol";

/** The picture at the head of a series. */
export const dayPackBanner = (series: DayPacks): string => IconManager.getBannerImg(`day_packs_${series}`);
