import { push, request } from "@/core/net/messages";
import { REALM_PACKS_SWITCH } from "@/guide/achievement/protocol";

export const TurnupSwitch = {
  Main: 144,
  Houses: 254,
  Roots: 428,
  Fairies: 514,
  GodPower: 438,
  RoleAura: 435,
  RealmPacks: REALM_PACKS_SWITCH,
} as const;

export const TurnupTab = { Rebirth: 0, Devour: 1, Houses: 2, Roots: 3, Talent: 4, Fairies: 5 } as const;

export const TurnupJump = { Rebirth: 3201, Houses: 3202, Roots: 3203, Fairies: 3204 } as const;

/** The master types of the upgrade table. */
export const TurnupTrack = {
  RootGrade: 333,
  RootStar: 334,
  Vein: 339,
  GodPower: 340,
  StarSpirit: 31201,
} as const;

/** The master types of the gift packs. */
export const TurnupPacks = {
  /** Each stage of rebirth gives one. */
  Stage: 86,
  Realm: 23,
} as const;

/** The master types of the privilege table. */
export const TurnupPrivilege = { House: 78, Fairy: 140, Conditions: 62 } as const;

export const TurnupGoods = {
  /** What the houses yield. */
  essence: 115700001,
  veinStone: 331201001,
  breakPill: 331201002,
} as const;

/** All members are optional: a push carries those that have changed. The numbers in the keys are those of the houses. */
export interface HouseRecord {
  /** The two parts of the stock that waits: the house's own, and what its fighters add. */
  [own: `init_${number}`]: number;
  [extra: `i_${number}`]: number;
  /** The server second of the last collection. */
  [collected: `t_${number}`]: number;
  [vein: `g_${number}`]: number;
  /** The cards stationed there, as "master type,son type". */
  [fighters: `f_${number}`]: string[];
  /** What every house yields more, in percent. */
  jh?: number;
  /** The grades of the star spirits, by son type. */
  xl?: Record<number, number>;
  /** A collection has just brought a star spirit, whose son type is `drop`. */
  dntl?: boolean;
  drop?: number;
}

export interface SpiritRoot {
  grade: number;
  /** 0 to 10; at 10 the root must break through. */
  step: number;
  star: number;
}

export interface RootRecord {
  cap?: number;
  roots?: Record<number, SpiritRoot>;
}

export interface FairyRecord {
  /** The searches of today. */
  used?: number;
  /** The nodes that are unlocked, each with how often it has been searched. */
  nodes?: Record<number, number>;
}

/** What the hub asks for, to show the latest yield of the houses. */
export const HOUSE_UI_DATA = "cents_house_output";

export const HouseOp = { Collect: 1, Station: 2, RaiseVein: 3 } as const;
export type HouseOp = (typeof HouseOp)[keyof typeof HouseOp];

export const TurnupPush = {
  houses: push<HouseRecord>(977),
  roots: push<RootRecord>(1156),
  fairies: push<FairyRecord>(1249),
};

export const TurnupRequest = {
  house: request<[op: number, house: number, _: null, cards?: string[]]>(925),
  cultivateRoot: request<[_: null, root: number]>(1055),
  breakRoot: request<[_: null, root: number]>(1056),
  unlockFairy: request<[node: number]>(1120),
  /** Rises to the next grade of rebirth. */
  rebirth: request(31201),
};
