import type { RankRewards } from "@/social/ranks/rankSteps";
import { Position } from "../model/positions";
import type { SwordPoolInfo } from "./protocol";

export const TOP_POOL_LEVEL = 100;
export const SWORDS_PER_PAGE = 5;
export const POOL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10], preview: "sword_pool" };

const EXPERIENCE_PER_SWORD = 100;
const PERCENT_PER_LEVEL = 0.5;
const EXPERIENCE = { first: 200, perLevel: 300 };
const PRICE = { first: 20, perLevel: 5 };

/** What a worship brings the pool. */
export const worshipExperience = (swords: number): number => EXPERIENCE_PER_SWORD * swords;

/** By how many percent the pool strengthens the nine-fairy swords of every member. */
export const poolBonus = (level: number): number => PERCENT_PER_LEVEL * level;

/** The experience that a level takes, and what the leader pays for it. */
export const getSwordPoolUpExp = (level: number): number => EXPERIENCE.first + EXPERIENCE.perLevel * (level - 1);
export const getSwordPoolUpCost = (level: number): number => PRICE.first + PRICE.perLevel * (level - 1);

type Pool = Pick<SwordPoolInfo, "num" | "level" | "exp" | "worship">;

/** Until the leader has raised it, a ready pool takes no more worship. */
export const isPoolReady = ({ level = 0, exp = 0 }: Pool): boolean =>
  level < TOP_POOL_LEVEL && exp >= getSwordPoolUpExp(level + 1);

export const canRaisePool = (pool: Pool, position: number | undefined, points: number): boolean =>
  isPoolReady(pool) && position === Position.Leader && points >= getSwordPoolUpCost((pool.level ?? 0) + 1);

export const canWorship = (pool: Pool): boolean => {
  const { num = 0, level = 0, worship } = pool;
  return num > 0 && level < TOP_POOL_LEVEL && !worship && !isPoolReady(pool);
};
