import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import type { CampTemp } from "../campaign/camps";
import { areVipBossesOut } from "./rules";

export const VIP_BOSS_EVENTS = ["VIP_BOSS_INFO", "VIP_INFO_UPDATE", "QV_UPDATE_HOUR1"] as const;

/** The boss is there, and the player may fight it. Dots hear of an hour in its first second, just before the bosses come. */
export const isVipBossDue = (camp: CampTemp): boolean =>
  areVipBossesOut(App.clock.todaySecond + 1) &&
  CondHelp.isReachByTemp(camp) &&
  App.campaign.getVipBossTime(camp.mapid) <= App.clock.serverSecond;

/** A boss of the player's own turn can be fought. */
const checkVipBosssPoint = whileOpen(BossSwitch.Vip, () => {
  const turn = App.campaign.getSelectedIndex("VIP_BOSS_LABEL") + 1;
  return (App.campaign.getAllVipBossTempDict()[turn] ?? []).some(isVipBossDue);
});

export const vipBossChecks = { checkVipBosssPoint };
