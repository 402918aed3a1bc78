/*
 * Feeds the shared damage rewards popup with the cross-server boss's data. The steps follow the
 * player's current rebirth grade, while damage and claims come from the stored count info. A claim
 * sends the step to the server and changes nothing here itself.
 */
import { App } from "@/core/App";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { CampType } from "../../campaign/camps";
import { DamageStepsPop } from "../../modes/steps/DamageStepsPop";
import { CrossBossOp } from "../protocol";
import { CROSS_EVENTS } from "../redPoints";
import { stepsOfGrade } from "../rules";

export class CrBossDamagePop extends DamageStepsPop {
  protected override readonly events = CROSS_EVENTS;
  protected override readonly mapType = CampType.CrossBoss;

  constructor() {
    super("CrBossDamagePop");
  }

  protected override steps() {
    return stepsOfGrade(App.player.revolveLifeInfo.grade);
  }

  protected override stored() {
    const { dmg, cbdrr } = App.campaign.crBossInfo.countInfo;
    return { damage: dmg, claimed: cbdrr };
  }

  protected override claim(step: number): void {
    CampaignMsgProxy.reqCrossBossInfo(CrossBossOp.Claim, step);
  }
}
