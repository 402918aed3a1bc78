/*
 * Lists the awards for the guild boss's rounds on the shared step award pop-up.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { BOSS_EVENTS } from "../redPoints";
import { GUILD_BOSS } from "../rules";
import { StepAwardPop } from "./StepAwardPop";

export class FamilyBossStepAwardPop extends StepAwardPop {
  constructor() {
    super("FamilyBossStepAwardPop", "familyboss01", GUILD_BOSS, BOSS_EVENTS);
  }

  protected override standing() {
    // The current round is still being fought, so with round 5 under way 4 are passed.
    return { passed: App.familyboss.getCutRound() - 1, claimed: App.familyboss.getMyRound() };
  }

  protected override titleOf(round: number): string {
    const { passed } = this.standing();
    const colour = passed >= round ? Color.C : Color.D;
    // Progress is capped at the goal: with 7 rounds passed, the row of round 5 counts 5 of 5.
    return Language.getString("familyboss68", round, colour, Math.min(passed, round), round);
  }

  protected override claim(): void {
    FamilyBossMsgProxy.sendRciveInfo();
  }
}
