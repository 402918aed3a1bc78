/*
 * Feeds the shared pop-up of damage steps with the world boss's rewards, the player's damage and
 * the claimed bits, and sends the claims.
 */
import { App } from "@/core/App";
import { CampType } from "../../campaign/camps";
import { DamageStepsPop } from "../../modes/steps/DamageStepsPop";
import { AdventKingMsgProxy } from "../AdventKingMsgProxy";
import { ADVENT_EVENTS } from "../redPoints";
import { adventSteps } from "../rules";

/** The rewards for what the player has done to the latest world boss. */
export class AKStepAwardPop extends DamageStepsPop {
  protected override readonly events = ADVENT_EVENTS;
  protected override readonly mapType = CampType.WorldBoss;

  constructor() {
    super("AKStepAwardPop");
  }

  protected override steps() {
    // With a life of 1000000, a rate of 50 asks for 50001 damage.
    return adventSteps(App.adventking.panelInfo.mhp);
  }

  protected override stored() {
    // Bit i of `claimed` belongs to step i, so the steps must keep the order of the configuration.
    return { damage: App.adventking.panelInfo.hurt, claimed: App.adventking.battleInfo.bin };
  }

  protected override claim(step: number): void {
    AdventKingMsgProxy.getAKStepAward(step);
  }
}
