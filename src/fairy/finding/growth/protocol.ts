import { push, request } from "@/core/net/messages";

/** What grows on a fairy's page, by son type. A push carries the whole record. */
export interface FairyGrowthRecord {
  grades?: Record<number, number>;
  steps?: Record<number, number>;
  exps?: Record<number, number>;
  /** The grades of the skills or talents that belong to it. */
  skills?: Record<number, number>;
}

export interface MicroCosmRecord extends FairyGrowthRecord {
  /** The step of the big one. */
  big?: number;
  /** The server second from which the idle income accrues; 0 while there is none. */
  time?: number;
}

export interface StarOceanRecord {
  /** The present and the highest layer, and the challenges left today. */
  l_: number;
  hl_: number;
  c_: number;
}

export const FairyGrowthPush = {
  dragons: push<FairyGrowthRecord>(31671),
  tenBodies: push<FairyGrowthRecord>(31672),
  fiveRays: push<FairyGrowthRecord>(31673),
  godRules: push<FairyGrowthRecord>(31674),
  godWares: push<FairyGrowthRecord>(31675),
  microCosms: push<MicroCosmRecord>(31676),
  starOcean: push<StarOceanRecord>(31677),
};

/** Rays and rules rise in one way only, by a grade. The others may also begin, take a step, or learn a talent. */
export const GrowthOp = { Raise: 1, Step: 2, Learn: 2, Activate: 3 } as const;
/** The further operations of the microcosms: the big one's step, and taking the idle income. */
export const CosmOp = { Big: 3, Take: 4 } as const;
/** There is one big microcosm. */
export const BIG_COSM = 1;

export const FairyGrowthRequest = {
  dragon: request<[op: number, sonType: number]>(31671),
  tenBody: request<[op: number, sonType: number]>(31672),
  fiveRay: request<[op: number, sonType: number]>(31673),
  godRule: request<[op: number, sonType: number]>(31674),
  godWare: request<[op: number, sonType: number]>(31675),
  microCosm: request<[op: number, sonType: number]>(31676),
};
