/*
 * Feeds the shared star skill popup with a bone suit: its icon, its grade, its effect text and the
 * key for its level lines.
 */
import { UpgradeUtils } from "@/advance/shared/UpgradeUtils";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BONE_EVENTS } from "../../soulEvents";
import { StarSkillPop } from "../StarSkillPop";

export class SoulBoneSkillPop extends StarSkillPop {
  constructor() {
    super("SoulBoneSkillPop");
  }

  protected override eventsOf() {
    return BONE_EVENTS;
  }

  /**
   * The grade of the suit stands in the place of a star, so the popup follows the suit and not a
   * single bone.
   */
  protected override skillOf(suit: UpgradeTemp) {
    return {
      icon: suit.p1,
      star: App.soul.bones.getFetterGrade(suit.sonType),
      effect: UpgradeUtils.getSpecialDesc(suit),
      levels: "soul_star_adds",
    };
  }
}
