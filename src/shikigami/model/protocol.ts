import { SetPart, SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import { push, request } from "@/core/net/messages";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";

/** The master types of the upgrade table. */
export const SkgmType = {
  Card: SHIKIGAMI_CARDS,
  Slot: 150,
  Group: 151,
  LifeGrade: 193,
  Step: 206,
  Artifact: SetPart.Artifact,
  ArtifactSuit: 212,
  Talent: 213,
  Awake: 218,
  TalentSkill: 219,
  RoyalPart: SetPart.RoyalSoul,
  RoyalSkill: 225,
  Treasure: 360,
  Infusion: 361,
  Hongmeng: 376,
} as const;

/** The functions of the companions. */
export const ShikigamiSwitch = {
  Main: 222,
  Stars: 223,
  Artifacts: 235,
  RoyalSoul: 275,
  Treasures: 476,
  Hongmeng: 493,
  Formation: 490,
  /** The slots of the summoned kinds. */
  Summons: 31301,
  Talents: 31302,
  Inheritance: 31303,
} as const;

export const ShikigamiCondition = {
  /** The stars of one card. */
  Star: 52,
  /** The number of cards of a summoned kind. */
  ShadowCards: 97,
  LightCards: 98,
  /** Reached at 1, once the cards of a companion have no use left. */
  SpentCard: 31312,
  /** Reached at 1, once every part of the inheritance is active. */
  Inheritance: 31313,
  /** Reached at 1, once nothing takes what stands in for the cards of a quality. */
  SpentSubstitute: 31314,
} as const;

/** The go-to links into the frame. */
export const ShikigamiJump = {
  Slots: 17,
  Artifacts: 31321,
  RoyalSoul: 31322,
  Treasures: 31323,
  GodWare: 31324,
  Stars: 31325,
  Talents: 31326,
  Formations: 31327,
  Inheritance: 31328,
  Hongmeng: 31329,
} as const;

/** The conditions of the tasks on the companions. */
export const ShikigamiTask = {
  /** `mv` slots are activated. */
  Slots: 31301,
  /** The slots have `mv` levels between them. */
  Levels: 31302,
  /** The card `tar` is in use. */
  Fielded: 31303,
  /** What grows on the track `tar`, a `SkgmType`, has `mv` grades between it. */
  Grades: 31306,
  /** The formations have `mv` grades between them. */
  Formations: 31307,
} as const;

/** The gift packs that come with the stars of a card and with the grades of a group: their master types. */
export const GiftKind = { Story: 44, Group: 73 } as const;
export type GiftKind = (typeof GiftKind)[keyof typeof GiftKind];

/** The line of pushed packs with the cards of the legends. */
export const LEGEND_LINE = 27;

export const UseKind = { Normal: 1, Legend: 2 } as const;

/** By son type. */
export type Grades = Record<number, number>;

export interface SlotRecord {
  grade: number;
  /** All the experience that it has gathered. */
  gp: number;
  /** The card in use. */
  s: number;
}

export interface PlacedTreasure {
  slot: number;
  /** Among the fight places of the slot. */
  place: number;
  treasure: number;
}

/** All that a player's shikigami have grown. A push carries the members that have changed, each whole. */
export class ShikigamiRecords {
  /** By card. */
  upstarInfo: Grades = {};
  lifeGrades: Grades = {};
  hongmengInfo: Grades = {};
  /** By how much the inheritance has raised a card's quality. */
  raisedCards: Grades = {};
  /** By slot: level and card, step, and the grade of the talent skill. */
  upgradeInfo: Record<number, SlotRecord> = {};
  stepInfo: Grades = {};
  skgmSkillInfo: Grades = {};
  groupInfo: Grades = {};
  awakeTalent: { stars: Grades; talents: Grades } = { stars: {}, talents: {} };
  royalSoulInfo: { skills: Grades; parts: Grades } = { skills: {}, parts: {} };
  /** The pieces of the artifacts. */
  treasureInfo: Grades = {};
  /** What parts of the royal soul and pieces of artifacts have been fed towards their next grade. */
  fedParts: { royalSoul: Grades; artifacts: Grades } = { royalSoul: {}, artifacts: {} };
  skgTreasure: { stars: Grades; infusion: Grades } = { stars: {}, infusion: {} };
  useSkgTrea: PlacedTreasure[] = [];
  /** The cards and the treasures whose activation gift is claimed. */
  takenGifts: number[] = [];
  treasureGifts: number[] = [];
  /** The claimed gifts, by card and by group. */
  storyPacks: Record<number, number[]> = {};
  fetterPacks: Record<number, number[]> = {};
  /** The talents' button on the top bar has its dot. */
  talentLoginRed = false;
  /** The legends' pack is on sale. */
  isActPushPack = false;
}

export const RoyalSoulOp = { FeedPart: 1, RaiseSkill: 2 } as const;

export const TreasureOp = {
  /** Puts a treasure into a place, from wherever it was. */
  Place: 1,
  /** Fills the slot's places with its strongest treasures. */
  Fill: 2,
  Remove: 3,
} as const;

export const ShikigamiPush = {
  records: push<Partial<ShikigamiRecords>>(31301),
  /** All who fight. */
  lineUp: push<CompanionEntry[]>(31302),
};

export const ShikigamiRequest = {
  use: request<[kind: number, card: number, secondCard: number]>(31301),
  star: request<[card: number]>(31302),
  step: request<[slot: number]>(31303),
  royalSoul: request<[op: number, sonType: number]>(31304),
  artifactStep: request<[sonType: number]>(31305),
  placeTreasure: request<[op: number, treasure: number | null, place: number | null, slot: number]>(31306),
  infuse: request<[treasure: number]>(31307),
  hongmeng: request<[card: number]>(31308),
  /** Opens a slot for one of its cards, which it fields at once. */
  activate: request<[slot: number]>(31309),
  /** Feeds a slot; with `untilNext` as often as its next level takes. */
  level: request<[slot: number, untilNext: 0 | 1]>(31310),
  awake: request<[card: number]>(31311),
  /** Raises a legend card to its next life. */
  life: request<[card: number]>(31312),
  /** Learns a card's talent, or its next step. */
  talent: request<[talent: number]>(31313),
  talentSkill: request<[slot: number]>(31314),
  group: request<[group: number]>(31315),
  /** Claims a gift of a card's story or of a group. */
  gift: request<[kind: GiftKind, sonType: number, gift: number]>(31316),
  treasureStar: request<[treasure: number]>(31321),
};
