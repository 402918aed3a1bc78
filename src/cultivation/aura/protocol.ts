import { push, request } from "@/core/net/messages";

/** The aura itself, and the two eggs that grow in it. */
export const AuraType = { Aura: 1, BlueEgg: 2, VioletEgg: 3 } as const;
export type AuraType = (typeof AuraType)[keyof typeof AuraType];
export const AURA_TYPES: readonly AuraType[] = Object.values(AuraType);
export const EGGS = [AuraType.BlueEgg, AuraType.VioletEgg] as const;
export type Egg = (typeof EGGS)[number];
export const isEgg = (type: AuraType): type is Egg => type !== AuraType.Aura;

export const AuraSwitch = { [AuraType.Aura]: 435, [AuraType.BlueEgg]: 578, [AuraType.VioletEgg]: 579 } as const;
export const AURA_JUMP = 3216;
/** The tabs of the screen, in which other features join. */
export const AuraTab = { Aura: 0, Cards: 1, ExclusiveDraw: 2 } as const;

/** The master type of the activation packs. */
export const AURA_PACKS = 87;
/** The master types of the privilege rows that say what a type collects. */
export const AuraPrivilege = { Aura: 130, Eggs: 147 } as const;
/** What patrons collect more, among the raised yields. */
export const AURA_YIELD = 18;
/** The condition that the aura is active. */
export const AURA_CONDITION = 76;

/** The draws that hatch the eggs. */
export const HatchLuck = { [AuraType.BlueEgg]: 17, [AuraType.VioletEgg]: 18 } as const satisfies Record<Egg, number>;

/** The aura's own fields have no number; those of the eggs end in theirs. */
export interface AuraRecord {
  exp?: number;
  /** Today's reward has been claimed. */
  gcds?: number;
  /** The daily rewards claimed so far. */
  cd?: number;
  [exp: `exp${number}`]: number;
  [claimed: `gcds${number}`]: number;
}

export interface HatchRecord {
  /** The goods of the big reward that hatching leads to, and how far it has come. */
  itemid?: number;
  score?: number;
  /** Yuan paid today. */
  drmb?: number;
}

export const AuraPush = {
  record: push<AuraRecord>(1162),
  hatch: push<Record<number, HatchRecord>>(1321),
};

export const AuraOp = { DailyReward: 1, Experience: 2 } as const;
export type AuraOp = (typeof AuraOp)[keyof typeof AuraOp];
export const AuraRequest = { claim: request<[op: number, type: number]>(1063) };
