/*
 * Holds the ids, operation codes and typed messages by which the two lamp draws are told apart and
 * reach the server.
 */
import { push, request } from "@/core/net/messages";
import type { DrawSource, LampDrawInfo } from "@/draw/shared/protocol";

export const LampKind = { Fire: 1, WeaponSoul: 2 } as const;
export type LampKind = (typeof LampKind)[keyof typeof LampKind];

export const LampSwitch: Record<LampKind, number> = { [LampKind.Fire]: 501, [LampKind.WeaponSoul]: 33141 };

export const LampGoods = { oil: 300133141, soulFire: 300133142 } as const;

/** To the packs beside the sacred fires. */
export const LAMP_PACK_JUMP = 33146;
export const LAMP_PACK_TAB = 1;
export const FIRE_LAMP_JUMP = 33143;
export const WEAPON_SOUL_JUMP = 33144;

/**
 * LampView opens its session and takes its results under this number, so both must use the same
 * kind: Fire gives 141, WeaponSoul 142.
 */
export const lampSource = (kind: LampKind): DrawSource => 140 + kind;

export const FireLampOp = { Light: 1, Claim: 2 } as const;
export type FireLampOp = (typeof FireLampOp)[keyof typeof FireLampOp];

export const LampPush = { fire: push<LampDrawInfo>(33141), weaponSoul: push<LampDrawInfo>(33142) };

/**
 * The fire message needs an operation because it both lights and claims; the other takes no
 * arguments.
 */
export const LampRequest = {
  fire: request<[op: FireLampOp]>(33141),
  weaponSoul: request<[]>(33142),
};
