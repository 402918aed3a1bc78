import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asTexts } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { FurnaceRecord, FurnaceSlot } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What the lottery costs, and the preview key of its prizes. */
    REFINING_LOTTY: string[];
    /** The preview keys of the output list. */
    REFINING_PREV: string[];
  }
}
ConfigManager.instance.define("REFINING_LOTTY", asTexts);
ConfigManager.instance.define("REFINING_PREV", asTexts);

/** Families of privilege rows. */
export const RefiningPrivilege = { Slots: 106, ClaimAll: 158, BeastSlots: 160 } as const;

export function lotteryTerms(): { cost: number; prizes: string | undefined } {
  const [cost, prizes] = ConfigManager.instance.getDataByName(ConfigConst.REFINING_LOTTY) ?? [];
  return { cost: Number(cost ?? Number.POSITIVE_INFINITY), prizes };
}

/** What unlocks each slot of a furnace, in order. */
export function slotRows(family: number = RefiningPrivilege.Slots): readonly PrivilegeTemp[] {
  return PrivilegeTempCate.instance.getMasTypeTempByMas(family) ?? [];
}

/** The same as the player meets it: slots open from the first on, whichever of their conditions come true. */
export function slotTerms(test: ConditionTest, family?: number): PrivilegeTemp[] {
  return slotRows(family).toSorted((a, b) => Number(isRowReached(b, test)) - Number(isRowReached(a, test)));
}

export function openSlotCount(test: ConditionTest, family?: number): number {
  return slotRows(family).filter((row) => isRowReached(row, test)).length;
}

export function claimAllRow(): PrivilegeTemp | undefined {
  return PrivilegeTempCate.instance.getTempByMasAndSonType(RefiningPrivilege.ClaimAll, 1)[0];
}

export const refiningSeconds = (material: number): number => TemplateManager.getGoodsTempsById(material)?.p2 ?? 0;

export const isFinished = ({ s, t }: FurnaceSlot, now: number): boolean => s === 1 || (t > 0 && t <= now);

export const secondsLeft = ({ i, t }: FurnaceSlot, now: number): number => (t > 0 ? t - now : refiningSeconds(i));

/** The slot that is refining, or −1. */
export function currentIndex({ pis = [] }: FurnaceRecord, now: number): number {
  return pis.findIndex((slot) => slot && slot.s === 0 && slot.t > now);
}

/** The slots that the speed-up time reaches, ending with the first that it does not pay in full. */
export function speedableIndexes({ pis = [], time = 0 }: FurnaceRecord, now: number): number[] {
  if (time <= 0) return [];
  const indexes: number[] = [];
  let pool = time;
  for (const [index, slot] of pis.entries()) {
    if (!slot || isFinished(slot, now)) continue;
    indexes.push(index);
    pool -= secondsLeft(slot, now);
    if (pool < 0) break;
  }
  return indexes;
}
