import { push, request } from "@/core/net/messages";
import type { Counters } from "../campaign/protocol";

export const UNREAL_SWITCH = 32274;
/** A rare monster visits the camps at certain hours. */
export const RARE_SWITCH = 587;
/** The way to the rewards for what the monsters' spoils help to grow. */
export const FEEDBACK_SWITCH = 567;

/** The privilege rows whose rewards add up to the lucky victories of a day that count in these camps alone. */
export const UNREAL_LUCK = { masterType: 83, sonType: 3 } as const;

/** The tickets that a reward costs. */
export const COST_COUNT = 2;

/** The master type of the packs that the growth of the soul's bodies earns. */
export const UNREAL_PACKS = 121;
/** The type of their track, and the picture at its head. */
export const UNREAL_FEEDBACK = 2;
export const FEEDBACK_BANNER = 32271;

export const UnrealPush = {
  /** The steps that have been claimed, by pack. */
  rewards: push<Counters>(1314),
};

export const UnrealRequest = { claim: request<[null, tid: number]>(1155) };
