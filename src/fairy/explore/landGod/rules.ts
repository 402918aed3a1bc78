import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers, asTexts } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { FIRST_LAND_GOD, LAND_GOD_TYPES } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What a wish takes, and the trigger event that it brings. */
    LAND_WORSHIP: number[];
    /** The preview keys of what his furnace yields. */
    LANDGOD_PREVIEW: string[];
  }
}
ConfigManager.instance.define("LAND_WORSHIP", asNumbers);
ConfigManager.instance.define("LANDGOD_PREVIEW", asTexts);

/** The goods that come with the land god. */
export const UNLOCK_PREVIEW = "411_312_1";

export const landGodTypes = (): UpgradeTemp[] => rowsOf(LAND_GOD_TYPES);
export const landGodType = (sonType: number): UpgradeTemp | undefined => rowOf(LAND_GOD_TYPES, sonType);

export function wishTerms(): { need: number; event: number } {
  const [need = Number.POSITIVE_INFINITY, event = 0] = ConfigManager.instance.getDataByName("LAND_WORSHIP") ?? [];
  return { need, event };
}

/** What the rules ask about a player. */
export interface Worshipper {
  chapter: number;
  exploreGrade: number;
  starOf(sonType: number): number;
  countOf(tid: number): number;
}

/** The god himself comes at a chapter; his other looks, at an explore grade or for goods. */
export function canActivate(type: UpgradeTemp, player: Worshipper): boolean {
  const { sonType, fp } = type;
  if (player.starOf(sonType) > 0) return false;
  if (sonType === FIRST_LAND_GOD) return player.chapter >= Number(fp);
  if (player.starOf(FIRST_LAND_GOD) === 0) return false;
  if (fp) return player.exploreGrade >= Number(fp);
  const price = costOf(type);
  return player.countOf(price.tid) >= price.count;
}

/** Whether no look is left to be paid for. */
export const hasPaidLooks = ({ starOf }: Pick<Worshipper, "starOf">): boolean =>
  landGodTypes().every(({ sonType, fp }) => Boolean(fp) || starOf(sonType) > 0);

const SCORE = { ready: 100_000, shown: 10_000, active: 1000 } as const;

/** Those that can be activated now, the one that shows, and the other active ones come first. */
export function landgodSort(types: readonly UpgradeTemp[], player: Worshipper, shown: number): UpgradeTemp[] {
  const score = (type: UpgradeTemp) =>
    (canActivate(type, player) ? SCORE.ready : 0) +
    (type.sonType === shown ? SCORE.shown : 0) +
    (player.starOf(type.sonType) > 0 ? SCORE.active : 0);
  return [...types].sort((a, b) => score(b) - score(a) || (a.sort ?? 0) - (b.sort ?? 0));
}
