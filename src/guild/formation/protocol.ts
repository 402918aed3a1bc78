import { request } from "@/core/net/messages";
import type { PersonCard } from "@/social/people/PersonCard";

/** The champion of a guild, or the demon that it fights. */
export interface FormationBoss {
  /** Of its unit on the map. */
  id: number;
  name: string;
  hp: number;
  lefthp: number;
  /** Its model. */
  avater: string;
  /** The guild that it fights for. */
  familyid?: number;
}

export interface FormationFighter extends PersonCard {
  hp: number;
  /** 0 for one who has fallen and whom nobody has relieved yet. */
  lefthp: number;
  /** The model of a fighter who is transformed. */
  morph?: string;
  /** The foes felled in a row, and `BEST_FIGHTER` for who has felled the most of his side. */
  wv: number;
  ms: number;
}

export const BEST_FIGHTER = 3;

/** Whether a member of a squad stands on one of its places, lies there, or waits to relieve somebody. */
export const FighterState = { Fights: 1, Fallen: 2, Waits: 3 } as const;

/** By squad, who stands on its places, in their order. */
export type FormationSquads = Record<string, FormationFighter[]>;

/** Two sides face to face, the player's own first. */
export interface Formation {
  boss?: (FormationBoss | null)[];
  tp?: FormationSquads[];
}

/** What the lists of a squad show of a member. */
export type SquadMember = Pick<
  PersonCard,
  "uid" | "name" | "sex" | "head" | "hfrm" | "vip" | "svip" | "cap" | "b" | "w" | "wing" | "mask"
>;

/** A line for those on the player's map: words, or the codes of emoticons. */
export const MapChatRequest = { say: request<[channel: number, null, null, text: string]>(729) };

export const MOST_EMOTICONS = 8;
