import type { BattleAvo } from "../records/BattleAvo";
import { roleAmounts } from "./roleAmounts";

/** Whoever lasts this many times as long as the other has won before the first blow. */
const SURE_LEAD = 2;

/** Whether the player is so much stronger than a copy that luck must not turn the fight. */
export function mirrorMustwin(player: BattleAvo, robot: BattleAvo): boolean {
  return blowsToFell(robot, player) >= SURE_LEAD * blowsToFell(player, robot);
}

function blowsToFell(striker: BattleAvo, target: BattleAvo): number {
  return target.attr.t_hp / Math.max(1, roleAmounts.attackDamage(striker, target, striker.damParam));
}
