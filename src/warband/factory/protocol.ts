import { push, request } from "@/core/net/messages";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

/** What the miners bring up. */
export const FACTORY_PRODUCT = 116_400_013;

/** The link to the factory. */
export const FACTORY_JUMP = 32440;
/** The kind of show in a chat line that calls for rescue. */
export const CALL_FOR_RESCUE = 24;
export const FactoryTab = { Catch: 0, Mine: 1 } as const;
/** The flag that says that the player has been here. */
export const FACTORY_VISITED = 18;
/** The miners that one player can keep. */
export const OWN_MINERS = 2;

/** Whether somebody keeps miners, is one, or neither. */
export const Identity = { Master: 1, Miner: 2, Free: 3 } as const;
/** What somebody is to the player. */
export const Side = { Self: 1, Mate: 2, Stranger: 3 } as const;
/** Whom a stranger keeps, or who keeps him: the player, one of the band, or others. */
export const Tie = { Player: 1, Mate: 2, Others: 3 } as const;
/** In place of a `Tie`, of an applicant who may join the band. */
export const NOT_A_MINER = 3;

type Human = Portrait & Pick<PersonCard, "cap">;

export interface HumanRecord extends Human {
  /** An `Identity`, which a `Tie` refines. */
  identity: number;
  masterType?: number;
  slaveType?: number;
  /** A `Side`. */
  teamIdentity: number;
  /** Whoever keeps this miner, and the server second at which he goes free. */
  master?: Pick<PersonCard, "uid" | "name">;
  grasp_time?: number;
  /** 1 for each option that has been used on this miner. */
  ot?: number;
  perf?: number;
  saleSelf?: number;
  miners: HumanRecord[];
}

export interface Jeer {
  name: string;
  /** The server second. */
  time: number;
}

/**
 * How a miner's work has ended: his time was over, others have freed him, he has fled, his master let him go, or he has
 * beaten his master.
 */
export const WorkEnd = { Served: 1, Freed: 2, Fled: 3, Released: 4, Defied: 5 } as const;

/** What a miner has brought up in all, and the server second at which he left. */
export interface WorkRecord {
  name: string;
  /** A `WorkEnd`. */
  end: number;
  product: number;
  time: number;
}

export interface FactoryRecord {
  /** The player and the band. */
  team: HumanRecord[];
  /** People to catch. */
  rl: HumanRecord[];
  /** The miners that the rest of the band keeps. */
  tbwsl: HumanRecord[];
  /** The catches left today, and those bought; likewise the rescues. */
  g_c: number;
  b_g_c: number;
  s_c: number;
  b_s_c: number;
  /** The server seconds at which the player can look for others, and can defy whoever keeps him. */
  rt: number;
  st: number;
  /** The product that waits, and the server second at which some was last collected. */
  ac: number;
  bws_last_ctime: number;
  /** The miners who have left the player, the last one first. */
  book: WorkRecord[];
  /** Who has jeered at the player, by uid. */
  ridicule: Record<number, Jeer>;
  /** By channel: the server second at which the player can ask for rescue again. */
  help: Record<number, number>;
}

/** The kinds of log entries: of the fairies' puppets, and of the factory. */
export const LogType = { Puppets: 1, Factory: 2 } as const;
/**
 * What an entry tells: the player was caught or set free, has lost a miner to somebody, has been copied as a puppet, or
 * was beaten by a miner.
 */
export const CatchLog = { Caught: 1, Rescued: 2, Lost: 3, Puppet: 4, Defied: 5 } as const;

export interface CatchLogEntry extends Human {
  type: number;
  /** A `CatchLog`. */
  lt: number;
  /** The server second at which the entry goes; it was written a week before. */
  expiration: number;
}

export const FightKind = { Catch: 1, Rescue: 3, Defy: 4 } as const;

/** Why a fight is refused. */
export const Refusal = { MinerAlready: 1, NoRoom: 2, Guarded: 3, Bound: 4, FreeAlready: 5 } as const;

export interface FactoryResult {
  /** 1 for a victory. */
  result: number;
  /** A `FightKind`. */
  type: number;
  defObj: Partial<Human> & { code?: number; resultName?: string; god_force?: number };
}

export const FactoryPush = {
  info: push<Partial<FactoryRecord>>(1341),
  result: push<FactoryResult>(1344),
  other: push<HumanRecord>(1345),
  log: push<{ m_1: CatchLogEntry[]; m_2: CatchLogEntry[] }>(1352),
};

export const FactoryOp = {
  Look: 1,
  Buy: 2,
  /** Does something to a miner of the player's own. */
  Option: 3,
  Help: 4,
  Jeer: 5,
  Other: 6,
  Fight: 7,
  Ask: 8,
  Collect: 9,
  ClearJeers: 10,
} as const;
export const BuyKind = { Catch: 1, Rescue: 2 } as const;

export const FactoryRequest = {
  act: request<[op: number, a?: number | null, b?: number | null]>(25022),
  clearLog: request<[null]>(1182),
};

export const MinerOptionKind = { Overtime: 1, Assessment: 2, Sale: 3, Dog: 4, Release: 5 } as const;
