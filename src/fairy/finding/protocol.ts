import { push, request } from "@/core/net/messages";
import type { DrawSource } from "@/draw/shared/protocol";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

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
  FiveRays: 391,
  MicroCosms: 393,
  MicroCosmSteps: 394,
  BigMicroCosm: 395,
  GodWares: 397,
  GodWareSteps: 398,
} as const;

/** The master types of the privilege table. */
export const FairyPrivilege = { Generals: 143, Puppets: 155 } as const;

/** Its row of the luck table. */
export const FAIRY_LUCK: DrawSource = 8;
/** The condition that asks for a fairy's star, by her son type. */
export const FAIRY_STAR_CONDITION = 82;
export const FairyGoods = {
  /** Pays for a draw. */
  lantern: 300131651,
  /** Raise the ordinary and the harmony fairies. */
  dew: 300131652,
  harmonyDew: 300131653,
} as const;
export const FIND_FAIRY_JUMP = 31691;
/** To where fairies are raised, and to the pages of one of them. */
export const FAIRY_STARS_JUMP = 316_900;
export const fairyJump = (fairy: Fairy): number => FAIRY_STARS_JUMP + fairy;
/** To the puppets, and to the craft on which their sand is spent. */
export const PUPPET_JUMP = 31692;
export const CRAFT_JUMP = 31693;
/** A locked general leads to the secret arts. */
export const GENERAL_JUMP = 333;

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

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The stars of the fairies that are gained. */
    respect_fairy?: Record<number, number>;
  }
}

/** The heavenly generals whom the player may seek out. */
export interface TianJiangRecord {
  /** The searches of today. */
  used?: number;
  /** The nodes that are unlocked. */
  nodes?: number[];
}

/** Another player's likeness, which yields goods in its slot. */
export interface PuppetInfo {
  uid: number;
  name: string;
  cap: number;
  /** The model of its body. */
  b: string;
  sex: number;
}

export type PuppetCandidate = Portrait & Pick<PersonCard, "cap">;

export interface DirtRebirthRecord {
  /** The open slots, by id: the server second from which its income counts, and its puppet. */
  slots: Record<number, { since: number; puppet?: PuppetInfo }>;
  /** Whose likeness may be taken, and when these were last looked for. */
  list: PuppetCandidate[];
  refreshed: number;
}

export const PUPPETS_UI_DATA = "puppets";

export const PuppetOp = { Refresh: 1, Open: 2, Take: 3, Challenge: 4, Report: 5 } as const;
export type PuppetOp = (typeof PuppetOp)[keyof typeof PuppetOp];

export const FindFairyPush = {
  puppets: push<DirtRebirthRecord>(31693),
  /** The copy of the player whose likeness is to be taken. */
  puppetFoe: push<RobotPayload>(31694),
  record: push<FindFairyRecord>(31691),
  generals: push<TianJiangRecord>(31692),
};

/** Feeds a fairy one of her items, or as many as her next star takes. */
export const FairyRaise = { One: 1, Star: 2 } as const;
export type FairyRaise = (typeof FairyRaise)[keyof typeof FairyRaise];

export const TianJiangOp = { Unlock: 1 } as const;

export const FindFairyRequest = {
  sign: request(31691),
  vipSign: request<[day: number]>(31692),
  activateGhost: request<[card: number]>(31693),
  raise: request<[op: FairyRaise, fairy: number]>(31694),
  /** `slot` is the result of a fight when that is reported, 1 for a victory. */
  puppet: request<[op: PuppetOp, slot: number, uid?: number]>(31696),
  unlockGeneral: request<[op: number, node: number]>(31695),
};

export const FindFairyTab = { Draw: 0, Fairies: 1, Harmony: 2, Upgrade: 3 } as const;

/** The scene of the fight for a likeness. */
export const DIRT_REBIRTH_SCENE = 110;
/** The page of anecdotes on which the puppets' cards stand. */
export const PUPPET_SUITS = 11;
