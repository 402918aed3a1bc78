import { capOf } from "@/advance/shared/rules/cardAttrs";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Registry } from "@/core/features/Registry";

/** The attributes that the player has from being one of two, or once was: each feature gives its own. */
export const coupleShares = new Registry<string, () => readonly MaybeAttrs[]>("attributes of the couple's features");

export const allCoupleShares = (): MaybeAttrs[] => coupleShares.values().flatMap((share) => share());

export const couplePower = (): number => capOf(...allCoupleShares());
