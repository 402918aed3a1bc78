import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import type { ItemRenderer } from "@/engine";
import type { OpenTeam } from "./protocol";

/** By kind of team, what opens for a player who has just joined one. */
export const teamOpeners = new Registry<number, () => void>("team kinds");

/** The row of the list of open teams, with its way to join. */
export const teamRowSlot = new Slot<new () => ItemRenderer<OpenTeam, object>>("row of an open team");
