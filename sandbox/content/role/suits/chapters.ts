import { SuitSwitch } from "@/role/suits/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";

/** The chapter at which the page of each suit opens, by its switch. */
const CHAPTERS: Readonly<Record<number, number>> = {
  [SuitSwitch.Luohou]: 28,
  [SuitSwitch.God]: 28,
  [SuitSwitch.Jidu]: 43,
  [SuitSwitch.Qisha]: 56,
  [SuitSwitch.Pojun]: 64,
  [SuitSwitch.Harmony]: 77,
};

export const suitChapter = (switchId: number): number => CHAPTERS[switchId] ?? 1;

/** The level from which its goods fall: nobody finds what he can't put on for weeks. */
export const suitLevel = (switchId: number): number => LEVELS_PER_CHAPTER * suitChapter(switchId);
