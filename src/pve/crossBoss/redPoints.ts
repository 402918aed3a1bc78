import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import { isWithin } from "../campaign/schedule";
import { hasClaimableStep } from "../modes/steps/damageSteps";
import { crossWindows, stepsOfGrade } from "./rules";

export const CROSS_EVENTS = ["CROSS_BOSS_PANEL", "CROSS_BOSS_COUNT", "MAP_DAMAGE_RANK"] as const;

/** The news of its coming may reach a clock here that is a moment behind the server's. */
export const isCrossBossOut = (): boolean => isWithin(crossWindows(), App.clock.todaySecond + 1);

/** A damage reward waits. */
const checkCrossBossAward = whileOpen(BossSwitch.Cross, () => {
  const { dmg, cbdrr } = App.campaign.crBossInfo.countInfo;
  return hasClaimableStep(stepsOfGrade(App.player.revolveLifeInfo.grade), dmg, cbdrr);
});

/** The boss stands and a challenge is left, or a reward waits. */
const checkCrossBoss = whileOpen(BossSwitch.Cross, () => {
  const { countInfo, panelInfo } = App.campaign.crBossInfo;
  const canFight = isCrossBossOut() && panelInfo.hp > 0;
  return (canFight && countInfo.cbrc > 0) || checkCrossBossAward();
});

export const crossBossChecks = { checkCrossBossAward, checkCrossBoss };
