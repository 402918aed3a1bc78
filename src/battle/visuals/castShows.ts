import { Registry } from "@/core/features/Registry";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";

/** Shows what the player's cast brings onto the map. Whoever casts disposes it, at the next cast or with the map. */
export type CastShow = (caster: BaseAvatarHandler, target: BaseAvatarHandler) => { dispose(): void };

/** By `SkillType`, for the skills that show more than effects. */
export const castShows = new Registry<number, CastShow>("cast shows");
