import { push, request } from "@/core/net/messages";

/** Grades by master type and son type. */
export type WorldGrades = Record<number, Record<number, number>>;

/** Each world has a message of its own. A push carries only the grades that have changed. */
export const CollectionSecPush = {
  spirits: push<WorldGrades | undefined>(1092),
  attire: push<WorldGrades | undefined>(1093),
  arms: push<WorldGrades | undefined>(1094),
};

/** Raises anything in a world by a grade. The first grade activates it. */
export const CollectionSecRequest = {
  spirits: request<[masType: number, sonType: number]>(1010),
  attire: request<[masType: number, sonType: number]>(1011),
  arms: request<[masType: number, sonType: number]>(1012),
};

/** Reached at 1, once everything of a master type is at its top. */
export const FULL_TRACKS_CONDITION = 31504;

/** The go-to link to a world, by its master type. */
export const worldJump = (world: number): number => 315_000 + world;

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The steps of the worlds, by their master types. */
    albums?: Record<number, number>;
  }
}
