import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { Opponent } from "@/pve/modes/mirror/Opponent";

/** The scene type of its map. */
export const ARENA_SCENE = 11;
export const ARENA_JUMP = 32601;
export const ARENA_UI_DATA = "arena";

export interface ArenaInfo {
  /** Whom the player may challenge now. */
  list: Opponent[];
  /** The fights left today, and those bought. */
  count: number;
  bought: number;
  /** When the season ends, in milliseconds of server time. */
  etime: number;
  /** The player's best place ever; 0 for none. */
  best: number;
  /** The tiers whose reward has been claimed. */
  claimed: number[];
}

export const ArenaPush = {
  info: push<ArenaInfo>(32601),
  /** The copy of the opponent, whom the player meets now. */
  opponent: push<RobotPayload>(32602),
};

export const ArenaRequest = {
  challenge: request<[place: number]>(32601),
  /** 1 for a victory, 0 for a defeat. */
  report: request<[won: number]>(32602),
  buy: request<[count: number]>(32603),
  claimTier: request<[tid: number]>(32604),
};
