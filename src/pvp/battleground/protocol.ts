import { push } from "@/core/net/messages";

export interface Combatant {
  id: number;
  name: string;
  camp: number;
}

/** Somebody on the player's map has felled somebody else. */
export interface KillNews {
  by: Combatant;
  fallen: Combatant;
}

/** What a fighter has done in the battle. */
export interface StatRow {
  /** The id, the name and the side. */
  u: number;
  n: string;
  c: number;
  /** The foes felled, those of them felled beside an own tower, and the score. */
  k: number;
  h: number;
  s: number;
  /** Nobody has held more. */
  isHolder?: boolean;
}

/** By skill how many ms ago the player cast it. */
export type SkillsCast = Readonly<Record<number, number>>;

declare module "@/world/map/protocol" {
  interface RoleRecord {
    /** The side that a fighter has taken. */
    camp?: number;
  }
}

export const BattlegroundPush = {
  kill: push<KillNews>(32690),
  /** The best first. */
  stats: push<StatRow[]>(32691),
};
