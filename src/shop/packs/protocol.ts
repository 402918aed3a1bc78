import { push, request } from "@/core/net/messages";

export interface BuyInfo {
  /** How many orders the player has paid. */
  orders?: number;
}

/** The player's state in the packs of one master type. Its maps go by pack id. */
export interface PackEntry {
  /** Under "p_" and the master type: the packs that are bought. */
  [bought: `p_${number}`]: number[] | undefined;
  /** The server second at which a started timed pack ends. */
  bgt?: Record<number, number>;
  /** Purchases made; of a pack that renews, in the present period. */
  counts?: Record<number, number>;
  /** Bought, with the reward still to be claimed. */
  unclaimed?: number[];
  /** Shown to the player today. */
  popped?: number[];
}

export type PackStates = Record<`mast_${number}`, PackEntry | undefined>;

export const entryKey = (mastype: number) => `mast_${mastype}` as const;
export const boughtKey = (mastype: number) => `p_${mastype}` as const;

/** What the camp packs add to the yield of the experience, gold and batch camps and of the maze, per mille. */
export type CampRates = Partial<Record<"etp" | "ptp" | "btp" | "gle", number>>;

export const PushPackOp = { StartTimer: 1, Popped: 2 } as const;
export type PushPackOp = (typeof PushPackOp)[keyof typeof PushPackOp];

export const PackPush = {
  buyInfo: push<BuyInfo>(924),
  /** Each entry replaces that of its master type. */
  states: push<PackStates>(931),
  campRates: push<CampRates>(990),
};

export const PackRequest = {
  buy: request<[null, packId: number]>(897),
  claim: request<[null, packId: number]>(943),
  pushPack: request<[op: PushPackOp, packId: number]>(1031),
  buyGift: request<[null, giftId: number]>(890),
  giftAward: request<[null, giftId: number, index: number]>(891),
  groupPack: request<[null, packId: number]>(1047),
};
