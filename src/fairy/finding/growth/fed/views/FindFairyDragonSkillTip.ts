/*
 * Describes a dragon's skill at its present and next grade, leaving the wording to
 * `describeGradedSkill`. The kind's event is listed so that the tip can follow a change of grade
 * while open.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { FairyTrack } from "../../../protocol";
import { dragonKind } from "../FedKind";
import { describeGradedSkill } from "./gradedSkill";

/** The skill that a dragon carries, which rises with its steps. */
export class FindFairyDragonSkillTip extends BaseSkillTipPopUI<[skill: UpgradeTemp]> {
  constructor() {
    super("FindFairyDragonSkillTip");
  }

  protected override eventsOf() {
    return [dragonKind.event];
  }

  protected override describe(skill: UpgradeTemp): SkillTip {
    // The skill row's `p1` points back to its dragon. If no such row is found, the owner's name
    // falls back to an empty string.
    const dragon = rowOf(FairyTrack.Dragons, Number(skill.p1));
    return describeGradedSkill(skill, App.ff.getDragonSkill(skill.sonType), dragon?.name);
  }
}
