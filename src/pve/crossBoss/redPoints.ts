import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import { isWithin } from "../campaign/schedule";
import { hasClaimableStep } from "../modes/steps/damageSteps";
import { crossWindows, stepsOfGrade } from "./rules";

export const CROSS_EVENTS = ["CROSS_BOSS_PANEL", "CROSS_BOSS_COUNT", "MAP_DAMAGE_RANK"] as const;

/** A damage reward waits. */
const checkCrossBossAward = whileOpen(BossSwitch.Cross, () => {
  const { dmg, cbdrr } = App.campaign.crBossInfo.countInfo;
  return hasClaimableStep(stepsOfGrade(App.player.revolveLifeInfo.grade), dmg, cbdrr);
});

/** The boss stands and a challenge is left, or a reward waits. */
const checkCrossBoss = whileOpen(BossSwitch.Cross, () => {
  const { countInfo, panelInfo } = App.campaign.crBossInfo;
  const isOut = isWithin(crossWindows(), App.clock.todaySecond) && panelInfo.hp > 0;
  return (isOut && countInfo.cbrc > 0) || checkCrossBossAward();
});

export const crossBossChecks = { checkCrossBossAward, checkCrossBoss };
