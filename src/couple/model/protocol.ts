import { push, request } from "@/core/net/messages";

declare module "@/social/people/PersonCard" {
  interface PersonCard {
    /** Whom the person is married to, as the plate over the figure says. */
    partnerName?: string;
  }
}

/** A child at work for the couple. The children's feature adds what else it tells of one. */
export interface ChildAtWork {
  /** The son type of its card. */
  s: number;
}

/**
 * The marriage as one of the two sees it. A feature adds fields of its own, as optional ones, and fills them with
 * `coupleInfo` on the server.
 */
export interface CoupleRecord {
  /** 1 while married. Most of the other fields come only then. */
  isWed: number;
  /** The partner's power while married, else 0. */
  cap: number;
  /** When the wedding was, in server milliseconds. */
  ct?: number;
  /** Who proposed. */
  wooer?: number;
  partner?: number;
  partnerName?: string;
  partnerSex?: number;
  /** The partner's figure: body, weapon, accessory, wings and headwear. */
  partnerBody?: string;
  w?: string;
  sf?: string;
  wing?: string;
  mask?: string;
  head?: number;
  hfrm?: number;
  vip?: number;
  svip?: number;
  /** 1 while the partner is online. */
  ol?: number;
  /** The kind of betrothal gift that sealed the marriage. */
  gift?: number;
  /** How much of the partner's ring the player shares, in per cent, and the grade of that ring. */
  ring_per?: number;
  partnerRing?: number;
  /** The power of the player's children, and of the couple's together. */
  cicap?: number;
  ciccap?: number;
  /** The children at work by slot. Whoever is not named is not at work. */
  ci?: Record<number, ChildAtWork>;
}

/** Somebody who has answered the player's post. */
export interface Invitation {
  uid: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  vip: number;
  svip: number;
  /** The power. */
  cap: number;
  /** The server second of the proposal. */
  t: number;
  /** The kind of gift offered; 0 where the player's own post names it. */
  gift: number;
}

export interface NpcMarriage {
  /** Set once the player has heard the spirit spouse's story to its end. */
  isa?: number;
}

export const CouplePush = {
  /** The news that the other half has ended the marriage. */
  divorced: push<{ name: string }>(580),
  info: push<CoupleRecord>(582),
  /** The days that the two have practised together. */
  doubleRepair: push<{ days: number }>(589),
  /** The stages of the spirit spouse that are done, by map. */
  npcStages: push<Record<number, number>>(1027),
  npc: push<NpcMarriage>(1034),
  /** All who have proposed to the player and wait for an answer, by id. */
  invitations: push<Record<number, Invitation>>(1234),
};

export const CoupleRequest = {
  divorce: request(31401),
};
