import { request } from "@/core/net/messages";

declare module "@/core/common/protocol" {
  interface TriggerEventRecord {
    /** `EVENT_OPEN` until the event is done. */
    state?: number;
    /** The server seconds at which its count-down began, and ends. */
    start?: number;
    endtime?: number;
    /** A bit for each card that was picked; in a quiz, the answer given, from 1. */
    index?: number;
    /** By card, the picture on its back. */
    text?: readonly string[];
    /** By card, the goods text of what it held, where that may be several goods. */
    award2?: string[];
  }
}

declare module "@/core/config/rows" {
  interface TriggerEventTemp {
    /** An `EventType`. */
    type: number;
    name: string;
    desc: string;
    icon: string;
    /** In a lottery, an entry for each card. A wrong answer earns only the first entry. */
    reward: string;
    /** In a lottery, what each card holds besides. */
    bonus?: string;
    /** The chapter from which the event waits by the road. Other features' events have none. */
    chapter?: number;
    /** The event that follows in a chain. */
    node?: number;
    storyid?: string;
    /** The conditions for the claim, for skipping the wait, or for taking all cards. */
    fincondid?: number;
    /** `buytype` is 1 for gold, 2 for the premium currency, or else a goods id. */
    gift?: { buytype: number; price: number };
    /** A tower boss's head. */
    p1?: number;
    /** The right answer, from 1; a tower boss's power; the seconds of a count-down. */
    p2?: number;
    /** The power that a story's boss calls for. */
    p3?: string;
    /** The answers; a tower boss's name. */
    p4?: string;
    /** The map of a story's fight. */
    p6?: number;
  }
}

export const EventType = {
  Condition: 1,
  Gift: 2,
  CountDown: 3,
  FlopLottery: 4,
  OnceLottery: 5,
  Quiz: 6,
  TowerBoss: 7,
  Story: 9,
} as const;

export const EVENT_OPEN = 1;
export const EVENT_DONE = 0;
export const STORY_CAMP = 35;
export const STORY_SCENE = 30435;

export const EventRequest = {
  /** Picks a card or gives an answer, both from 1. */
  choose: request<[eventId: number, choice: number]>(30432),
  startCountDown: request<[eventId: number]>(30433),
};

/** The four guardians of the heavens look out from the backs of a lottery's cards. */
export const CARD_BACKS = ["card_dragon", "card_phoenix", "card_tiger", "card_turtle"] as const;

export const eventPicture = (icon: string): string => `icons/events/${icon}.png`;
