import type { GoodsAmount } from "@/core/goods/goodsList";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import type { DrawTypeInfo } from "./protocol";

/** One group of goods with the chance that a draw falls on it; each of its goods is as likely as the others. */
export interface DrawPool {
  qua: number;
  /** In per cent. */
  prob: number;
  /** The preview key of its goods. */
  preId: string;
}

export interface Guarantee {
  /** Names its counter in the draw's record. */
  id: number;
  draws: number;
  preId: string;
}

export interface DrawnPrize extends GoodsAmount {
  /** The qualities of the card's back, first to last: a rare card may start as a plain one. */
  backs: number[];
  /** 0 for an ordinary prize. */
  luck: number;
  isNew: boolean;
}

/** At most so likely, in per cent, for luck of grade 1, 2 … */
const LUCKY_CHANCES = [5, 1.5];

const fieldsOf = (text: string | number | undefined): string[][] =>
  text
    ? String(text)
        .split("|")
        .map((entry) => entry.split(","))
    : [];

/** Reads "quality,per mille,preview key|…". */
export const parsePools = (text: string | number | undefined): DrawPool[] =>
  fieldsOf(text).map(([qua, perMille, preId = ""]) => ({
    qua: Number(qua),
    prob: Number(perMille) / PER_MILLE_IN_PERCENT,
    preId,
  }));

export const parseGuarantees = (text: string | undefined): Guarantee[] =>
  fieldsOf(text).map(([id, draws, preId = ""]) => ({ id: Number(id), draws: Number(draws), preId }));

export const luckOf = ({ prob }: DrawPool): number => LUCKY_CHANCES.filter((chance) => prob <= chance).length;

/** Draws left until a big reward is certain. */
export function drawsLeft(info: DrawTypeInfo | undefined, draws: number, rewards: readonly number[]): number {
  const counted = rewards.reduce((total, id) => total + (info?.[`mbig_${id}`] ?? 0), 0);
  return Math.max(0, draws - counted);
}

/** What boxes may ask of the player's draws: how many, how long without a big reward, and the luckiest ten. */
export function drawScores(info: DrawTypeInfo = {}): { draws: number; unlucky: number; lucky: number } {
  const sinceBig = Object.entries(info).map(([key, count]) => (key.startsWith("mbig_") ? Number(count) : 0));
  return { draws: info.total ?? 0, unlucky: Math.max(0, ...sinceBig), lucky: info.mhma ?? 0 };
}

export const formatPrize = ({ tid, count, backs, luck, isNew }: DrawnPrize): string =>
  [backs.join(","), `${tid},${count}`, luck, Number(isNew)].join("|");

/** Reads "back qualities|goods id,amount|luck|1 if new". */
export function parsePrize(text: string): DrawnPrize {
  const [backs = [], [tid = 0, count = 0] = [], [luck = 0] = [], [isNew = 0] = []] = text
    .split("|")
    .map((part) => (part ? part.split(",").map(Number) : []));
  return { tid, count, backs, luck, isNew: isNew === 1 };
}
