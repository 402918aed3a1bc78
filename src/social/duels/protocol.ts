import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";

/** The scene type of a duel between friends. */
export const FRIEND_DUEL_SCENE = 94;

/** The kind of show that tells how a duel between friends has ended. */
export const DUEL_NEWS = 18;

/** The copy of the friend, whom the player meets now. */
export const FriendDuelPush = { friend: push<RobotPayload>(31736) };

export const FriendDuelRequest = {
  challenge: request<[uid: number]>(31736),
  report: request<[outcome: number]>(31737),
};
