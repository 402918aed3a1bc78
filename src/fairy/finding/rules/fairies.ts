import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { FairyTrack } from "../protocol";

/** The stars of a step, which also make a quality. */
export const STARS_PER_STEP = 10;

export const fairyRows = (): UpgradeTemp[] => rowsOf(FairyTrack.Fairies);
export const fairyRow = (fairy: number): UpgradeTemp | undefined => rowOf(FairyTrack.Fairies, fairy);

/** 0 before the first star. */
export const stepOf = (star: number): number => Math.ceil(star / STARS_PER_STEP);

/** Of the stars of a step, those that are lit. */
export const litStars = (star: number): number => (star > 0 ? ((star - 1) % STARS_PER_STEP) + 1 : 0);
