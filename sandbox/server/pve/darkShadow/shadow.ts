/*
 * Holds the dark shadow record of each player, wraps it in the camp rules and pushes it to the
 * client.
 */
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { ShadowPush } from "@/pve/darkShadow/areas/protocol";
import { emptyShadow, ShadowCamps } from "@/pve/darkShadow/areas/rules";

export const shadows = playerRecord("darkShadow", emptyShadow);

/**
 * The clock is a function, read when needed.
 */
export const shadowCampsOf = (player: Player): ShadowCamps => new ShadowCamps(shadows.of(player), () => player.second);

export const sendShadow = (player: Player): void => player.push(ShadowPush.info, shadows.of(player));
