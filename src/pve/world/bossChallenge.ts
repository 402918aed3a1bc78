import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { challengeProgress } from "./rules";

/** The boss that the main task lets the player challenge now. */
export function waitingBoss(): number | undefined {
  const tem = App.task.taskVo?.tem;
  return tem && challengeProgress(tem).rest === 0 ? tem.tar : undefined;
}

/** Goes back to the map and calls that boss, unless the bag has no room for its spoils. */
export function challengeBoss(): void {
  const bossId = waitingBoss();
  if (!bossId || App.player.isEquipBagFull(true)) return;
  SwitchHelps.callMainBoss(bossId);
  App.ui.closeAll();
}
