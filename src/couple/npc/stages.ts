import { App } from "@/core/App";
import { NpcStage } from "./protocol";

/** Whether the player has won the stage of a kind. */
export function isStageDone(kind: number): boolean {
  const stage = App.cp.getNpcTempByType(kind);
  return stage !== undefined && App.cp.getCpnpcState(stage.mapid);
}

/** A single player whom the spirit keeps company has the couple's tasks as well. */
export const hasMetSpouse = (): boolean => isStageDone(NpcStage.Tasks);
