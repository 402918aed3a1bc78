import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";
import type { XY } from "@/core/utils/GMath";
import type { CompanionEntry } from "../follow/CompanionEntry";

/** A unit's attributes as tables and the server give them. Without `lefthp` a new unit is unhurt. */
export type UnitAttrs = AttrValues & { lefthp?: number; attr_god_force?: number };

/** Another player, or a robot (`type` 6), on a shared map. */
export interface RoleRecord extends XY {
  id: number;
  uid: number;
  type: number;
  name: string;
  sex?: number;
  /** The guild and the grade of rebirth, which colour the name. */
  familyid?: number;
  familyn?: string;
  relife?: number;
  /** Empty once the marriage is over. */
  partnerName?: string;
  cap?: number;
  // The portrait
  head?: number;
  hfrm?: number;
  vip?: number;
  svip?: number;
  /** With `lefthp`. */
  attr?: UnitAttrs;
  /** The figure: body, weapon, wings, mount and mask. */
  b?: string;
  w?: string;
  wing?: string;
  m?: string;
  mask?: string;
  /** The title worn. */
  apid?: number;
  skgms?: readonly CompanionEntry[];
  /** Who comes when a buff calls a likeness to the player's side. */
  soil_body_data?: MirrorEntry;
}

/** A fallen hero whom the mirror buff calls to the caster's side. */
export interface MirrorEntry {
  uid: number;
  name: string;
  sex: number;
  cap: number;
  b: string;
}

export type RoleChange = Partial<RoleRecord> & Pick<RoleRecord, "id">;

export const NodeState = { Alive: 1, Gone: 2 } as const;

/** A boss or monster that the server owns. */
export interface NodeRecord extends Partial<XY> {
  id: number;
  nodeType?: number;
  model?: string;
  name?: string;
  level?: number;
  hp?: number;
  /** Its place on the map, where that is not `x` and `y`. */
  mx?: number;
  my?: number;
  /** A `NodeState`. */
  s?: number;
  head?: number;
  /** How many layers its HP bar has, and the kinds of its weakness and of its title. */
  hpc?: number;
  foible?: number;
  forward?: number;
  /** 1 for the map's special boss. */
  sp?: number;
  /** 1 for a skeletal model. */
  restype?: number;
  /** How it appears, as "delay|effect". */
  show?: string;
  /** The skills that it casts by itself: levels by skill id. */
  skillmap?: Readonly<Record<number, number>>;
  p1?: number;
  p2?: number;
  p3?: string;
  /** The display order. */
  p4?: number;
  attr?: UnitAttrs;
  /** Its buffs, and its buff white list. */
  bfl?: number[];
  bfr?: number[];
}

/** A boss in the list of its map. */
export interface BossListEntry {
  id: number;
  /** 1 for the rare boss. */
  sp?: number;
  /** Its head, quality and name. */
  hd?: number;
  fd?: number;
  n?: string;
  /** Its owner, or "" while it has none, and the owner's guild. Neither where bosses belong to nobody. */
  ow?: string;
  owf?: string;
  /** Its life in per mille. */
  h?: number;
  /** While it is dead, the server second of its revival. */
  atktime?: number;
}

export interface Hit {
  /** The unit that was hit, its record's key and its type. */
  id: number;
  k?: string | number;
  at?: number;
  /** The damage and its codes. */
  v: number;
  c?: number | number[];
  /** Extra amounts: war god, cudgel, monster level. */
  wg?: number;
  cg?: number;
  e?: number;
  /** The buffs that it has put on the unit. */
  b?: number[];
  /** In a broadcast, the HP that the unit has left. */
  l?: number;
}

/** The server puts a buff on a unit of the map. */
export interface BuffSync {
  /** The unit's id. */
  id: number;
  buff: number;
  /** The caster's id; the unit itself when missing. */
  caster?: number;
  /** The milliseconds that it lasts, in place of its row's; 0 takes it off. */
  time?: number;
  /** The roll, from 0 to 1,000, that decides its critical ticks. */
  ran?: number;
}

/** The hits of one attack. */
export interface HitRecord {
  /** The attacker, its attribute record's key and its type. */
  u: number;
  k?: string | number;
  at?: number;
  /** The index of the random roll, and the skill. */
  r?: number;
  st?: number;
  l: Hit[];
}

/** An attack that the server has worked out for units in formation, with the hits in the order of their landing. */
export interface FormationAttack extends HitRecord {
  /** The skill cast, and the one that the attacker readies next; -1 for none. */
  csid?: number;
  nsid?: number;
  /** Set for a boss's great skill. */
  c?: number;
}

export interface BossAttack {
  id: number;
  target?: number;
  skill?: number;
  nextSkill?: number;
}

export const MapOutcome = { Win: 1, Loss: 2 } as const;

export interface WonGoods extends GoodsAmount {
  /** A `DropLight`, for what deserves a beam of light where it falls. */
  p1?: number;
}

/** Modes add their own keys by declaration merging. */
export interface MapResult {
  /** The scene type. */
  stype: number;
  /** A `MapOutcome`. */
  r: number;
  awards?: WonGoods[];
  /** Counts by goods id, which some modes send in place of `awards`. */
  item?: Record<string, number>;
}

export const ExitReason = { Ended: 1, Arena: 2, ArenaMatch: 3, Dismissed: 4, GuildWar: 80, WarBand: 97, Silent: 999 };

export interface ForcedExit {
  /** An `ExitReason`. */
  t?: number;
  s?: number;
}

export interface Revival {
  /** The server second at which the player lives again. */
  relivetime?: number;
  /** A role that is put back on its birth point. */
  move?: number;
}

export interface DamageRankEntry {
  u: number;
  /** The server's tag and the name, with a dot between them. */
  n: string;
  /** The damage. */
  s: number;
  sex?: number;
  /** Head picture and its frame. */
  h?: number;
  f?: number;
  /** The super-VIP grade, and the power. */
  v?: number;
  c?: number;
}

/** The ranking of a boss, best first, with the player's own place (0 for none) and damage. */
export interface DamageRank {
  rank?: DamageRankEntry[];
  o?: number;
  s?: number;
}

/** By node id the ranking; by role id that role's damage in `s`. */
export type DamageInfo = Record<string, DamageRank>;

/** Who owns a boss's drop. Without a `uid`, nobody does. */
export interface BossBelong {
  /** The boss's node. */
  id: number;
  uid?: number;
  name?: string;
  sex?: number;
  hfrm?: number;
  head?: number;
  vip?: number;
  svip?: number;
  /** 0 for no guild. */
  familyid?: number;
  lefthp?: number;
  hp?: number;
}

/** What somebody has rolled for a boss's treasure. */
export interface RollEntry {
  uid: number;
  name: string;
  point: number;
  /** At which of the boss's marks, counted from 1. */
  luck?: number;
}

export const MapPush = {
  damageRank: push<DamageInfo>(19),
  rolesLeft: push<number[]>(30),
  rolesEntered: push<RoleRecord[]>(31),
  rolesMoved: push<{ id: number; paths: XY[] }[]>(32),
  nodes: push<(NodeRecord | null)[]>(34),
  hits: push<HitRecord[]>(36),
  bossAttack: push<BossAttack>(37),
  entered: push<{ mapId: number }>(38),
  buffs: push<BuffSync[]>(39),
  roleHp: push<{ id: number; lefthp: number }[]>(40),
  result: push<MapResult>(44),
  debugInfo: push<object>(45),
  debugSync: push<object>(46),
  ownFight: push<{ attr?: UnitAttrs; bfl?: number[] }>(47),
  roleFigure: push<RoleChange>(48),
  guildWarDamage: push<FormationAttack>(58),
  roleState: push<RoleChange>(94),
  forcedExit: push<ForcedExit>(98),
  bossDeathShow: push<{ id: number }>(836),
  bossBelong: push<BossBelong>(852),
  revival: push<Revival>(853),
  bossList: push<BossListEntry[]>(884),
  luckyRoll: push<RollEntry[]>(885),
  /** Server seconds by mode. */
  leaveTime: push<Record<string, number | Record<string, number>>>(890),
  buffsOnSale: push<number[]>(927),
  buffBought: push<{ id: number }>(929),
  emoticon: push<{ id: number; emoticon: number }>(1175),
  killDevilDamage: push<FormationAttack>(1207),
  /** Keys that begin with "s_" are open flags, those with "nt_" times. */
  unrealCampTimes: push<Record<string, number | string>>(1315),
};

export const MapRequest = {
  enter: request<[mapId: number]>(30401),
  exit: request(30402),
  attack: request<[0, 0, records: HitRecord[]]>(30403),
  move: request<[unitId: number, paths: XY[]]>(30404),
  emoticon: request<[emoticon: number]>(30405),
  bossList: request<[mapId: number]>(30406),
  leaveTime: request<[sceneType: number]>(30407),
  unrealCampTimes: request<[mapId: number]>(30408),
  buyBuff: request<[buff: number]>(30409),
};
