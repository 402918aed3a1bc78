import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

/** The scene type of both halls' maps. */
export const HALL_SCENE = 96;
export const HALL_JUMP = 32650;
/** The operation whose failure says that a seat has changed hands. */
export const HALL_RESULT_KIND = 13;

/** The hall of the player's own server, and the one of all servers. Their tabs have the same keys. */
export const Hall = { Own: 1, Cross: 2 } as const;
export type Hall = (typeof Hall)[keyof typeof Hall];
export const HALLS: readonly Hall[] = [Hall.Own, Hall.Cross];

/** Whoever holds a seat; without a name it is vacant. */
export type HallSeat = Partial<PersonCard>;

/** A fight for a seat that the player has sought, or has had to answer. */
export interface HallFight extends Portrait {
  position: number;
  won: boolean;
  sought: boolean;
}

export interface HallRecord {
  /** The server second until which the player may not challenge. */
  btcd: number;
  /** The newest last. */
  br: HallFight[];
  /** What the seat has gathered, by goods. */
  item: Record<number, number>;
  /** The server second at which it gathers more; 0 without a seat. */
  next: number;
}

export interface HallState {
  /** The seats of each position, from the top. */
  seats: Record<Hall, HallSeat[][]>;
  /** The player's own position; 0 without one. */
  places: Record<Hall, number>;
  records: Record<Hall, HallRecord>;
}

/** What the player has just been paid. */
export interface TimeReward {
  /** The periods that are paid for. */
  ibsthour: number;
  /** 1 once the seat is lost. */
  ibss: number;
  item: Record<number, number>;
}

export const HallPush = {
  state: push<HallState>(32650),
  rival: push<{ hall: Hall; robot: RobotPayload }>(32651),
  paid: push<TimeReward>(32652),
};

export const HallInfo = { Open: 1, Changed: 2, OwnFought: 8, CrossFought: 9 } as const;
export const HallOption = { ClearRest: 1 } as const;

export const HallRequest = {
  /** Asks for the state, or reports a fight with its `MapOutcome`. */
  info: request<[kind: number, result?: number]>(32650),
  option: request<[option: number]>(32651),
  /** `uid` is whom the player has seen there; 0 takes a vacant seat. */
  challenge: request<[hall: Hall, position: number, uid: number]>(32652),
  claim: request<[hall: Hall]>(32653),
};
