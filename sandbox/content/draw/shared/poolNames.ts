import type { PoolRecipe } from "./defineDraw";

/** A pool holds goods of several qualities, so its rank borrows none of their names. */
export const POOL_NAMES: Readonly<Record<number, string>> = { 7: "极品", 6: "珍品", 5: "上品", 4: "中品", 3: "下品" };

/** Such as 珍品2%，上品13%. */
export const oddsInWords = (pools: readonly PoolRecipe[]): string =>
  pools.map(({ quality, chance }) => `${POOL_NAMES[quality]}${chance / 10}%`).join("，");
