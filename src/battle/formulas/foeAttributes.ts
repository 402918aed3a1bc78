import { type AttrValues, isAttrKey } from "@/core/attributes/attributeKeys";
import { StaticData } from "@/core/config/StaticData";
import { BattleAttr } from "../records/BattleAttr";

/** The foes of a band of chapters: their attributes at its first chapter, and what each further chapter adds. */
export interface FoeBand {
  chapter: number;
  base: AttrValues;
  perChapter: AttrValues;
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The first chapter of each band, ascending. */
    CHAPTER_COMPUTE: readonly number[];
    NPC_ATTR: readonly FoeBand[];
    BOSS_ATTR: readonly FoeBand[];
  }
}

function fillFromBand(attr: BattleAttr, band: FoeBand | undefined, chapter: number): BattleAttr {
  if (!band) return attr;
  const steps = Math.max(0, chapter - band.chapter);
  for (const key of Object.keys({ ...band.base, ...band.perChapter }).filter(isAttrKey)) {
    attr[key] = Math.round((band.base[key] ?? 0) + steps * (band.perChapter[key] ?? 0));
  }
  return attr;
}

/** Monsters and bosses grow by the same rule, from tables of their own. */
export const foeFormulas = { npcAttr: fillFromBand, bossAttr: fillFromBand };

function bandOf(chapter: number): number {
  const band = StaticData.CHAPTER_COMPUTE.findLastIndex((first) => first <= chapter);
  return Math.max(0, band);
}

export function chapterNpcAttr(chapter: number): BattleAttr {
  return foeFormulas.npcAttr(new BattleAttr(), StaticData.NPC_ATTR[bandOf(chapter)], chapter);
}

export function chapterBossAttr(chapter: number): BattleAttr {
  return foeFormulas.bossAttr(new BattleAttr(), StaticData.BOSS_ATTR[bandOf(chapter)], chapter);
}
