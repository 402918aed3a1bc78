import type { AttrValues } from "@/core/attributes/attributeKeys";
import { push, request } from "@/core/net/messages";
import type { PlayerRecord } from "./PlayerRecord";

/** The fields that changed; all of them at login. */
export type PlayerInfo = Partial<PlayerRecord> & { sex?: number; wing?: string };

/** The parts of the figure by part key ("b" body, "w" weapon, "wing", "m" mount ...). */
export type PlayerModel = Record<string, string>;

/** Small states of many features. Each adds its fields here by declaration merging and listens for the push too. */
export interface PopInfo {
  firstLogin?: number;
  sc?: number;
  use_sections?: number;
}

/** What the server counts of the player's growth. */
export const GrowthType = {
  /** The cards that the player owns of one kind. */
  OwnedCards: 1,
  /** The different foods of one kind that the player has devoured. */
  DevouredFoods: 2,
} as const;

/** The key of a counter that belongs to one item. */
export const growthKey = (type: number, masType: number, sonType: number): string => `${type}_${masType}_${sonType}`;

/** Owned head portraits or head frames, son type to grade, and the one in use. */
export interface Portraits {
  owned?: Record<number, number>;
  current?: number;
}

export const FEN_PER_YUAN = 100;

export interface ChargeOrder {
  /** The price in fen. */
  total_fee: number;
  /** What is bought, as the feature that sells it numbers it; nothing for a recharge. */
  subject?: number;
}

export const PlayerPush = {
  info: push<PlayerInfo>(1),
  model: push<PlayerModel>(3),
  /** The best total power that the player has had is left out while he has it. */
  attributes: push<{ attrs: AttrValues; totalCap: number; bestCap?: number }>(5),
  /** The claimed boxes as bit sets, by kind. */
  typeValues: push<Record<number, number>>(6),
  extraAttributes: push<AttrValues>(8),
  /** Counters by growth type or, for one item, by `growthKey`. */
  growthRecord: push<Record<string, number>>(9),
  turnup: push<{ grade?: number; cap?: number }>(13),
  /** The initial data is complete. */
  sendOver: push(53),
  rechargeCounts: push<Record<string, number>>(97),
  revolveLife: push<{ grade?: number; turnupNum?: number }>(143),
  heads: push<Portraits>(555),
  headFrames: push<Portraits>(556),
  displayRed: push<Record<string, number>>(567),
  popInfo: push<PopInfo>(976),
};

export const PlayerRequest = {
  rename: request<[sex: number, name: string]>(30101),
  charge: request<[null, null, null, order: ChargeOrder]>(30102),
  openFeature: request<[featureType: number]>(30103),
  redEnvelope: request<[kind: number, subKind?: number, id?: number]>(30104),
  advanceRealm: request<[op: number]>(30106),
  vipReward: request<[vipGrade: number]>(30107),
};
