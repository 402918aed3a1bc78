/*
 * Feeds a damage-steps popup for `HARMONY_BOSS`: the steps come from the current boss camp, the
 * damage and the claimed steps from the counts in `App.dsa`, and a claim goes out as a panel
 * request that carries the step.
 */
import { App } from "@/core/App";
import { DamageStepsPop } from "../../modes/steps/DamageStepsPop";
import { DarkShadowMsgProxy } from "../DarkShadowMsgProxy";
import { HARMONY_BOSS, HarmonyOp } from "../protocol";
import { HARMONY_EVENTS } from "../redPoints";
import { harmonySteps } from "../rules";

export class HmBossDamagePop extends DamageStepsPop {
  protected override readonly events = HARMONY_EVENTS;
  protected override readonly mapType = HARMONY_BOSS;

  constructor() {
    super("HmBossDamagePop");
  }

  protected override steps() {
    // With no current camp the rules still get an object, though an empty one.
    return harmonySteps(App.dsa.curHmBossCamp ?? {});
  }

  protected override stored() {
    const { dmg, hmbdrr } = App.dsa.hmBossInfo.countInfo;
    return { damage: dmg, claimed: hmbdrr };
  }

  protected override claim(step: number): void {
    DarkShadowMsgProxy.sendHmBossPanel(HarmonyOp.Claim, step);
  }
}
