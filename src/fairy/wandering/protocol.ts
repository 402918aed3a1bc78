import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { Opponent } from "@/pve/modes/mirror/Opponent";

/** The scene types of its fights: against the copy of a player, and against a demon. */
export const WANDERING_SCENE = 78;
export const DEMON_SCENE = 32402;
export const WANDERING_TICKET = 500_401_600;
/** What tells its effect apart from those of other tickets. */
export const WANDERING_TICKET_KIND = 32401;
export const WANDERING_JUMP = 32401;
/** Its line of target packs. */
export const WANDERING_TARGETS = 1;
/** The frame of comments that carries what others have met with. */
export const WANDERING_COMMENTS = 5;

/** The conditions on the fights of a lifetime, and on those left now. */
export const WANDERING_FIGHTS_CONDITION = 120;
export const WANDERING_LEFT_CONDITION = 32401;

export interface FairyPvpInfo {
  list: Opponent[];
  /** Whoever has beaten all four meets a demon, until he moves on. */
  demon: boolean;
  /** The score of today, and the boxes claimed for it, as bits. */
  dscore: number;
  index: number;
  /** The fights left, and the server second from which the next one recovers. */
  count: number;
  countTime: number;
  /** How many there can be, the seconds that one takes to recover, and how many recover at once. */
  recovery: [maximum: number, seconds: number, gain: number];
  /** The changes of opponents and the purchases of today. */
  refreshed: number;
  bought: number;
  /** The fights of a lifetime. */
  new_all_count: number;
  /** Whether the leader of the list has been challenged today. */
  leaderMet: boolean;
}

/** What `FairyPvpOp.Challenge` names in place of an opponent's place. */
export const DEMON_PLACE = 4;

/** A change names the price that the player has agreed to. */
export const FairyPvpOp = { Ask: 1, Buy: 2, Change: 3, Challenge: 4, Report: 5, Claim: 6, Sweep: 7 } as const;

/** A report's value is 1 for a victory and 2 for a defeat. */
export const LeaderOp = { Challenge: 1, Report: 2 } as const;

export const WanderingPush = {
  info: push<FairyPvpInfo>(32401),
  /** The copy of the opponent, whom the player meets now. */
  opponent: push<RobotPayload>(32402),
  /** The copy of the leader, who comes to the player. */
  leader: push<RobotPayload>(32404),
  /** The demon waits on this map. */
  demon: push<{ map: number }>(32403),
};

export const WanderingRequest = {
  /** `value` is a count, the place of an opponent, 1 or 0 for a result, or the score of a box. */
  act: request<[op: number, value?: number]>(32401),
  leader: request<[op: number, value?: number]>(32402),
};
