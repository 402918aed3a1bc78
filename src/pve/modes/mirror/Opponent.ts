import type { PersonCard } from "@/social/people/PersonCard";

/** Whom the player may fight. */
export interface Opponent extends PersonCard {
  /** What a victory is worth. */
  score: number;
  beaten: boolean;
}
