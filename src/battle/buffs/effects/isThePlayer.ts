/*
 * Recognises the player's own unit by comparing its id with the player's.
 */
import { PlayerManager } from "@/core/player/PlayerManager";
import type { BattleAvo } from "../../records/BattleAvo";

export function isThePlayer(unit: BattleAvo): boolean {
  return unit.id === PlayerManager.instance.playerVo.uid;
}
