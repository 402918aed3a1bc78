import type { AttrValues } from "@/core/attributes/attributeKeys";
import { ATTR_KEYS } from "@/core/attributes/attributeKeys";
import { chapterBossAttr } from "../formulas/foeAttributes";

declare module "@/core/config/Tables" {
  interface Tables {
    bosstemp: BossTemp;
  }
}

/** A boss that the server runs. */
export interface BossTemp {
  /** The id of its map. */
  id: number;
  name: string;
  model: string;
  head: number;
  /** It is as strong as the boss of this chapter, with that life and attack times these factors. */
  chapter: number;
  lifeScale?: number;
  atkScale?: number;
  skill: number;
  /** A goods text. */
  reward?: string;
}

/** Keeps the bosses' unit ids clear of the players'. */
const NODE_IDS = 90_000_000;

/** The unit id of a map's boss. */
export const bossNodeId = (mapId: number): number => NODE_IDS + mapId;

export function bossAttributes({ chapter, lifeScale = 1, atkScale = 1 }: BossTemp): AttrValues & { hp: number } {
  const attr = chapterBossAttr(chapter);
  const values = ATTR_KEYS.filter((key) => attr[key] !== 0).map((key) => [key, attr[key]]);
  const scaled = { hp: Math.round(attr.hp * lifeScale), atk: Math.round(attr.atk * atkScale) };
  return { ...Object.fromEntries(values), ...scaled };
}
