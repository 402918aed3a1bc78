/*
 * Supplies the tower's figures, titles and claim request to the step award window, whose base
 * class builds the entries. Figures are read from `App.familyboss` at each call, so a redraw shows
 * the current state.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { TowerOp } from "../protocol";
import { TOWER_EVENTS } from "../redPoints";
import { DAMAGE_UNIT, stageDamage, TRIAL_TOWER } from "../rules";
import { StepAwardPop } from "./StepAwardPop";

const { formatNumber_4 } = StringUtil;

export class TrialTowerStepAwardPop extends StepAwardPop {
  constructor() {
    super("TrialTowerStepAwardPop", "cboss_10", TRIAL_TOWER, TOWER_EVENTS);
  }

  /**
   * The current stage is not passed yet: with `l` at 4, `passed` is 3.
   */
  protected override standing() {
    const { l, cgs: claimed } = App.familyboss.trialTowerInfo;
    return { passed: l - 1, claimed };
  }

  protected override titleOf(stage: number): string {
    const { familyDamage } = App.familyboss.trialTowerInfo;
    // Progress is capped at the goal: damage of 800 towards 500 reads as 500 of 500. Damage equal
    // to the goal counts as reached.
    const goal = stageDamage(stage) * DAMAGE_UNIT;
    const colour = familyDamage >= goal ? Color.C : Color.D;
    const [needed, reached] = [formatNumber_4(goal), formatNumber_4(Math.min(familyDamage, goal))];
    return Language.getString("trialtower_5", needed, colour, reached, needed);
  }

  protected override claim(stage: number): void {
    FamilyBossMsgProxy.reqTrialTower(TowerOp.Award, stage);
  }
}
