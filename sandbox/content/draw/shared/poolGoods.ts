/*
 * Turns growth systems and companions into the pairs of item and count that draw pools are made
 * of.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { itemOf } from "../../advance/shared/RowBook";
import { COMPANIONS, companionCard } from "../../shikigami/roster";
import type { DrawGoods } from "./defineDraw";

type Grower = Pick<CardSystem, "types">;

/** What the pools of a draw hold of growth tracks and companions. */
export const cardOf = ({ types }: Grower, sonType: number): DrawGoods => [itemOf(types.card, sonType), 1];
/**
 * The count is the caller's, unlike the cards, which come singly. A system without a grade type is
 * looked up as type 0.
 */
export const foodOf = ({ types }: Grower, count: number): DrawGoods => [itemOf(types.grade ?? 0), count];
export const companionsOf = (...qualities: number[]): DrawGoods[] =>
  COMPANIONS.filter(({ quality }) => qualities.includes(quality)).map(({ id }) => [companionCard(id), 1]);
