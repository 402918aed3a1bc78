import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, UpgradeTemp } from "@/core/config/rows";
import { realmRow } from "@/core/player/realm";
import { sequence } from "@/core/utils/lists";
import { REALM_PACKS } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The chapter from which all achievements can be claimed at once. */
    TURNUP_ONEKEY_CHAPTER: number;
  }
}
declare module "@/core/config/rows" {
  interface TaskTemp {
    /** 1 for an achievement that heads the list without holding back the claim of the others. */
    st?: number;
  }
}
ConfigManager.instance.define("TURNUP_ONEKEY_CHAPTER", asNumber);

export const FIRST_REALM = 1;

/** The row of a grade, and of the one after it. A player without a grade stands at the first. */
export function realmRows(grade: number): { current?: UpgradeTemp; next?: UpgradeTemp } {
  const reached = Math.max(grade, FIRST_REALM);
  return { current: realmRow(reached), next: realmRow(reached + 1) };
}

/** The rows of all grades, from the first. */
export function allRealms(): UpgradeTemp[] {
  const { maxgrade = 0 } = realmRows(FIRST_REALM).current ?? {};
  return sequence(maxgrade, FIRST_REALM).flatMap((grade) => realmRows(grade).current ?? []);
}

/** The cultivation gained within a grade, and what the next grade takes; nothing at the top. */
export function realmProgress(grade: number, points: number): [gained: number, needed: number] | undefined {
  const { current, next } = realmRows(grade);
  const floor = current?.needgp ?? 0;
  return next && [Math.max(0, points - floor), (next.needgp ?? 0) - floor];
}

export function canAdvanceRealm(grade: number, points: number): boolean {
  const { next } = realmRows(grade);
  return next !== undefined && points >= (next.needgp ?? 0);
}

export const realmPacks = (): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(REALM_PACKS);

/** The pack to show: one that waits, else that of the next grade, else the last. */
export function featuredPack(grade: number, isTaken: (pack: GiftPackTemp) => boolean): GiftPackTemp | undefined {
  const firstWithin = (reach: number) => realmPacks().find((pack) => (pack.value1 ?? 0) <= reach && !isTaken(pack));
  return firstWithin(grade) ?? firstWithin(grade + 1) ?? realmPacks().at(-1);
}
