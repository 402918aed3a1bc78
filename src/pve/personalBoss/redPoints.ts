/*
 * Decides whether a personal boss can be swept, for the red dot and for the page. The daily number
 * of victories and the right to sweep come from privileges, and the counts come from
 * App.campaign.singleBossInfo.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import { type CampTemp, CampType } from "../campaign/camps";
import { PERSONAL_SWEEP, PERSONAL_VICTORIES } from "./protocol";
import { hasBeaten, victoriesLeft } from "./rules";

export const victoriesADay = (): number =>
  PrivilegeTempCate.instance.getTotalReward(PERSONAL_VICTORIES.masterType, PERSONAL_VICTORIES.sonType);

export const maySweepPersonal = (): boolean =>
  PrivilegeHelp.isReachByMasTypeAndSonType(PERSONAL_SWEEP.masterType, PERSONAL_SWEEP.sonType);

/** The boss has been beaten before, and still pays today. */
function checkSingleSbossSPoint(camp: CampTemp, victories: number): boolean {
  // With 3 victories a day, a reached boss with map id 7 and the state { 7: 1, beaten_7: 1 } has 2
  // left and passes. The right to sweep is not tested here, so callers must ask maySweepPersonal
  // themselves.
  const { singleBossInfo } = App.campaign;
  return (
    CondHelp.isReachByTemp(camp) &&
    hasBeaten(singleBossInfo, camp) &&
    victoriesLeft(singleBossInfo, camp, victories) > 0
  );
}

const checkSingleBossSweepPoint = whileOpen(BossSwitch.Personal, () => {
  if (!maySweepPersonal()) return false;
  // Looked up once and handed to each camp's check.
  const victories = victoriesADay();
  return App.campaign.getCampsByType(CampType.PersonalBoss).some((camp) => checkSingleSbossSPoint(camp, victories));
});

export const personalBossChecks = { checkSingleSbossSPoint, checkSingleBossSweepPoint };
