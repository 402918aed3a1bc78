/*
 * Shows the skill of the one ray handed over on opening. The base class asks describe for the
 * content, which is built from the ray's record and its present grade, and eventsOf names the
 * event after which that grade may differ.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { describeGradedSkill } from "../fed/views/gradedSkill";

/** The skill of a ray, whose grade is the ray's own. */
export class FindFairyFiveRaySkillTip extends BaseSkillTipPopUI<[ray: UpgradeTemp]> {
  constructor() {
    super("FindFairyFiveRaySkillTip");
  }

  protected override eventsOf() {
    return [GEvent.FIND_FAIRY_FIVE_RAY];
  }

  protected override describe(ray: UpgradeTemp): SkillTip {
    return describeGradedSkill(ray, App.ff.getFiveRayGradeBySub(ray.sonType), ray.name);
  }
}
