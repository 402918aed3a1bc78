import { push, request } from "@/core/net/messages";

/** Grades by master type and then by son type. A push carries only what has changed. */
export type SoulGrades = Record<number, Record<number, number>>;

/** The master types of the treasure souls, and of their parts, whose `p1` names the soul. */
export const SoulType = { Soul: 307, Part: 308 } as const;

export const AUTO_RAISE = 999;

export const TrumpPush = { souls: push<SoulGrades>(1105) };

export const TrumpRequest = {
  raise: request<[masType: number, sonType: number]>(1018),
  /** Raises a soul and its parts as far as the stock goes. */
  autoRaise: request<[auto: typeof AUTO_RAISE, soul: number]>(1018),
};

export const SOUL_SWITCH = 31020;
/** The task condition on the grades of all souls together. */
export const SOUL_TASK = 31020;

export const TrumpJump = { hub: 3125, souls: 3126 } as const;

/** The places of the hub, in its order. The content draws a picture for each. */
export const TRUMP_PLACES = ["ride", "sword", "blade", "talisman", "enlivener", "soul"] as const;
export type TrumpPlace = (typeof TRUMP_PLACES)[number];

/** The master types of the free packs that growth systems reward progress with. Their frame opens by an index into it. */
export const REWARD_CODES: readonly number[] = [34, 35, 36, 37, 41, 42, 82, 94, 95, 96, 98];

/** Which of them belongs to a card code. */
export const REWARD_CODE_OF_CARDS: Partial<Record<number, number>> = {
  170: 34,
  172: 35,
  174: 36,
  176: 37,
  153: 41,
  159: 42,
  194: 82,
  346: 94,
  156: 95,
  168: 96,
  379: 98,
};

/** The sheet effect round the button that leads to them. */
export const REWARD_EFFECT = "jinjie_haoli";
