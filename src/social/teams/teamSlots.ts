import { Registry } from "@/core/features/Registry";

/** By kind of team, what opens for a player who has just joined one. */
export const teamOpeners = new Registry<number, () => void>("team kinds");
