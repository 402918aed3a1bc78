/*
 * Writes goods texts: an entry is "tid,count", and entries are joined by "|".
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { Currency } from "@/core/goods/currencies";
import { itemOf } from "../advance/shared/RowBook";
import { SampleGoods } from "../core/goods/sampleGoods";

type Grower = Pick<CardSystem, "types">;

/** Entries of goods texts for packs. Join them with `join`. */
export const card = ({ types }: Grower, sonType: number, count = 1) => `${itemOf(types.card, sonType)},${count}`;
/**
 * A system without a grade type is looked up as type 0 instead of failing here, so pass one that
 * has it.
 */
export const food = ({ types }: Grower, count: number) => `${itemOf(types.grade ?? 0)},${count}`;
export const gold = (count: number) => `${Currency.gold},${count}`;
export const points = (count: number) => `${Currency.point},${count}`;
export const chests = (count: number) => `${SampleGoods.treasureChest},${count}`;
/**
 * Called with no entries it gives an empty string.
 */
export const join = (...entries: string[]) => entries.join("|");
