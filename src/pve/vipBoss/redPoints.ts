import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import { vipHours } from "./rules";

/** A boss of the player's own turn can be fought. */
const checkVipBosssPoint = whileOpen(BossSwitch.Vip, () => {
  const { opens, closes } = vipHours();
  const { todaySecond, serverSecond } = App.clock;
  if (todaySecond < opens || todaySecond > closes) return false;
  const bosses = App.campaign.getAllVipBossTempDict()[App.campaign.getSelectedIndex("VIP_BOSS_LABEL") + 1] ?? [];
  return bosses.some((camp) => CondHelp.isReachByTemp(camp) && App.campaign.getVipBossTime(camp.mapid) <= serverSecond);
});

export const vipBossChecks = { checkVipBosssPoint };
