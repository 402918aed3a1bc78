import { push, request } from "@/core/net/messages";

/** The fairies by son type. The first four are the ordinary ones; the others are the harmony fairies. */
export const Fairy = {
  SignIn: 1,
  Ghosts: 2,
  Dragons: 3,
  TenBodies: 4,
  GodRules: 11,
  FiveRays: 12,
  MicroCosms: 13,
  GodWares: 14,
  TianJiang: 15,
  DirtRebirth: 16,
} as const;
export type Fairy = (typeof Fairy)[keyof typeof Fairy];
const FIRST_HARMONY = Fairy.GodRules;
export const isHarmony = (fairy: number): boolean => fairy >= FIRST_HARMONY;

/** The master types of the upgrade table. */
export const FairyTrack = {
  Fairies: 341,
  Ghosts: 342,
  GhostSuits: 343,
  Dragons: 352,
  DragonSkills: 353,
  TenBodies: 354,
  BodyTalents: 355,
  GodRules: 390,
  MicroCosms: 393,
  MicroCosmSteps: 394,
  BigMicroCosm: 395,
  GodWareSuits: 397,
  GodWares: 398,
} as const;

export const FairySwitch = { Main: 449, Explore: 352, StarOcean: 540, DirtRebirth: 593 } as const;

export interface FairyStars {
  /** At least 1. */
  star: number;
  /** All star exp that she has ever received. */
  exp: number;
}

/** The fairies themselves, the draw for them, the days signed in and the ghost cards. */
export interface FindFairyRecord {
  /** The fairies that are gained. */
  fairies?: Record<number, FairyStars>;
  /** By fairy: the progress that draws have brought. */
  found?: Record<number, number>;
  /** The fairy that the draw works toward, and the server second at which it turns to the next. */
  cur?: number;
  rtime?: number;
  /** The days signed in, whether today is one of them, and the days whose VIP reward was taken. */
  days?: number;
  signed?: boolean;
  vip?: number[];
  /** The ghost cards that are activated. */
  ghosts?: number[];
}

export const FindFairyPush = {
  record: push<FindFairyRecord>(31651),
};

export const FindFairyRequest = {
  sign: request(31651),
  vipSign: request<[day: number]>(31652),
  activateGhost: request<[card: number]>(31653),
  /** Feeds a fairy as many of her items as given; 0 stands for what her next star takes. */
  raise: request<[fairy: number, items: number]>(31654),
};
