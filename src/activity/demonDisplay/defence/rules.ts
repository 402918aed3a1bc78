import { clamp } from "@/engine/math";
import type { DemonDefence } from "../protocol";

/** The nodes of a chapter. */
export const CHAPTER_NODES = 6;
const PLACES = 1000;

export const DEFENCE_REWARDS = { preKey: "demon_defence_", boxType: 33001 } as const;

/** The chapter that a node lies in. Both are counted from 1, the nodes through all chapters. */
const chapterOf = (node: number): number => Math.ceil(node / CHAPTER_NODES);

/** The number of a node within its chapter. */
const numberOf = (node: number): number => ((node - 1) % CHAPTER_NODES) + 1;

/** @param nodes How many there are in all. */
export function defenceAt(held: number, nodes: number): DemonDefence {
  return {
    c: chapterOf(clamp(held + 1, 1, nodes)),
    r: held > 0 ? PLACES * chapterOf(held) + numberOf(held) : 0,
  };
}

/** How many nodes are held, from the position of the last. */
export const heldNodes = (round: number): number =>
  round > 0 ? (Math.floor(round / PLACES) - 1) * CHAPTER_NODES + (round % PLACES) : 0;

export const positionOf = (chapter: number, number: number): number => PLACES * chapter + number;
