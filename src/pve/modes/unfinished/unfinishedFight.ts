import { App } from "@/core/App";
import type { UnfinishedFight } from "./protocol";

let offered: UnfinishedFight | undefined;

/** Notes the fight to which the player is about to be offered the way back, or that he has answered. */
export function setOffered(fight: UnfinishedFight | undefined): void {
  offered = fight;
}

/** Whether the player is about to be asked back into a fight, so that no other screen may come first. */
export const isReturnOffered = (): boolean => offered !== undefined && offered.ends > App.clock.serverSecond;
