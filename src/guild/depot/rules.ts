import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { sumOf } from "@/core/utils/lists";
import { GUILD_LEVELS } from "../model/rules";

declare module "@/core/config/rows" {
  interface GoodsTemp {
    /** In the guild's depot: the points that donating it earns and that taking it costs, and its smelting value. */
    sect?: string;
  }
}

/** The master type of the gift packs that the guild's level opens in the depot. */
export const DEPOT_GIFTS = 40;

/** Lies in the depot once enough has been smelted. */
export const GUILD_CHEST = 500110053;
export const SMELTED_PER_CHEST = 500;

/** The smelting pop-up shows so many slots where the level says nothing. */
export const USUAL_ROOM = 50;

const sectOf = (tid: number, field: number): number =>
  Number.parseInt(TemplateManager.getGoodsTempsById(tid)?.sect?.split(",")[field] ?? "", 10) || 0;

export const donationPoints = (tid: number): number => sectOf(tid, 0);
export const takingPrice = (tid: number): number => sectOf(tid, 1);
export const smeltingValue = (tids: readonly number[]): number => sumOf(tids, (tid) => sectOf(tid, 2));

export const isEquipment = (tid: number): boolean => masterTypeOf(tid) === GoodsMasterType.Equipment;

/** How much the depot of such a guild holds. */
export function depotRoom(level: number): number | undefined {
  const room = rowOf(GUILD_LEVELS.masType, GUILD_LEVELS.sonType, level)?.p6;
  return room === undefined ? undefined : Number(room);
}
