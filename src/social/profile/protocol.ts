/*
 * Names the message that asks for a player's profile and the push that carries it.
 */
import { push, request } from "@/core/net/messages";
import type { OtherPlayerInfo } from "./OtherPlayerVo";

export const ProfilePush = {
  info: push<{ uid?: number; player?: OtherPlayerInfo }>(593),
};

export const ProfileRequest = {
  ask: request<[uid: string]>(31735),
};
