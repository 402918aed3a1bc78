import { SHAN_HAI_CARDS } from "@/core/config/cardTypes";
import { push, request } from "@/core/net/messages";

/** Master types of the upgrade table. The relics of time are a second collection, which has its own cards and suits. */
export const AnecdoteMaster = { Card: SHAN_HAI_CARDS, Suit: 248, Talent: 317, RelicCard: 414, RelicSuit: 415 } as const;

/** The pages of suits, by the `p4` of their rows. */
export const AnecdotePage = { Mountains: 1, Tales: 2, Beasts: 12, Relics: 12 } as const;

/** The tabs of their screen: a page of suits each, and the relics. */
export const AnecdoteTab = { Mountains: 1, Tales: 2, Beasts: 12, Relics: 13 } as const;

export const ANECDOTE_SWITCH = 31501;
/** The go-to links to the screen, and to one of its tabs. */
export const ANECDOTE_JUMP = 31501;
export const anecdoteJump = (tab: number): number => 315_010 + tab;

/** Everything known of a collection, by prefixed son type. A push carries the keys that have changed. */
export type SuitRecord = Record<string, number>;

export const AnecdotePush = { cards: push<SuitRecord>(1030), relics: push<SuitRecord>(1355) };

export const AnecdoteRequest = {
  upStar: request<[none: null, card: number]>(969),
  /** Feeds all cards of a suit with all that is held. */
  autoUp: request<[zero: 0, suit: number]>(1159),
  relicUpStar: request<[none: null, card: number]>(1185),
  relicAutoUp: request<[zero: 0, suit: number]>(1184),
};
