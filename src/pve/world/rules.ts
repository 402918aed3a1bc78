import type { TaskTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { raisedBy } from "@/core/utils/shares";
import { CHAPTER_BOX } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By world chapter, from 1. */
    WORLD_LEVEL_CHAPTER: Readonly<Record<number, WorldChapter>>;
    MAX_CHAPTER: number;
    /** The chapters that have a box, in rising order. */
    CHAPTER_BOXES: readonly number[];
    EQUIP_PER_HOUR: number;
  }
}

/** A range of chapters, and what an hour of hang-up yields in it. */
export interface WorldChapter {
  chapter: number;
  name: string;
  desc: string;
  min: number;
  max: number;
  exp: number;
  gold: number;
  zq: number;
  aura: number;
}

export const worldChapters = (): WorldChapter[] => Object.values(StaticData.WORLD_LEVEL_CHAPTER);

/** Past the end of the road it is the last one. */
export function worldChapterOf(chapter: number): WorldChapter {
  const rows = worldChapters();
  const row = rows.find(({ max }) => chapter <= max) ?? rows.at(-1);
  if (!row) throw new Error("The world has no chapters");
  return row;
}

/** How far a main task is on the way to its chapter's boss. */
export function challengeProgress({ p1, p2 }: Pick<TaskTemp, "p1" | "p2">) {
  const goal = Number(p2 ?? 1);
  const done = Math.min(Number(p1 ?? 0), goal);
  return { done, goal, rest: goal - done };
}

function hourly(kind: "exp" | "gold" | "zq" | "aura", worldChapter: number, rate: number): number {
  return raisedBy(rate, StaticData.WORLD_LEVEL_CHAPTER[worldChapter]?.[kind] ?? 0);
}

/** What one hour of hang-up yields in a world chapter, at bonus rates in per mille. */
export const outputFormulas = {
  chapterOutputExp: (worldChapter: number, rate: number, pillRate: number) =>
    hourly("exp", worldChapter, rate + pillRate),
  chapterOutputGold: (worldChapter: number, rate: number) => hourly("gold", worldChapter, rate),
  chapterOutputZq: (worldChapter: number, rate: number) => hourly("zq", worldChapter, rate),
  chapterOutputAura: (worldChapter: number, rate: number) => hourly("aura", worldChapter, rate),
  perHourOutputEquip: () => StaticData.EQUIP_PER_HOUR,
};

/** The family of privilege rows whose rewards raise the output. A row's son type is an `OutputBonus`. */
export const OUTPUT_PRIVILEGE = 304;
export const OutputBonus = { Exp: 1, ExpPill: 2, Gold: 3, Fairyism: 4, Aura: 5 } as const;

export const boxPreviewKey = (target: number, boxType = CHAPTER_BOX): string => `${boxType}_${target}`;
