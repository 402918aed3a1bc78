import { type Fairy, FairyTrack, fairyJump } from "@/fairy/finding/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { itemOf } from "../../advance/shared/RowBook";
import { rowsBy } from "../../build/defineContent";

/** From this chapter on, the road supplies what the fairies' pages are raised with. */
export const FAIRY_CHAPTER = 66;
/** The links of what is found on the road, and used on the pages of a fairy. */
export const supplyLinks = (fairy: Fairy) => ({ jumpid: String(SourceJump.Road), fucjumpid: fairyJump(fairy) });
/** Of each kill, in per mille. */
const CHANCE = 8;

export function growthGoods(id: number, goods: number[]): Record<number, DropTemp> {
  return rowsBy("id", [{ id, chance: CHANCE, goods, fromLevel: FAIRY_CHAPTER * LEVELS_PER_CHAPTER }]);
}

/** What the god wares are forged with, which the star ocean is richest in. */
export const OCEAN_GOODS = { iron: itemOf(FairyTrack.GodWares), soul: itemOf(FairyTrack.GodWareSteps) } as const;
