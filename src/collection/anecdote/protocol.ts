import { push, request } from "@/core/net/messages";

/** Master types of the upgrade table. The relics of time are a second collection, which has its own cards and suits. */
export const AnecdoteMaster = { Card: 247, Suit: 248, Talent: 317, RelicCard: 414, RelicSuit: 415 } as const;

/** The pages of suits, by the `p4` of their rows. */
export const AnecdotePage = { Mountains: 1, Tales: 2, Beasts: 12, Relics: 12 } as const;

export const ANECDOTE_SWITCH = 31501;
export const ANECDOTE_JUMP = 31501;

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
