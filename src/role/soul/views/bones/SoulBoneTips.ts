/*
 * Supplies the shared part tip with what is particular to bones: which events matter, how stars
 * and suit grades are read, what a star is worth, what it costs and which request raises it. The
 * state comes from App.soul.bones, and the sums come from the shared card rules.
 */
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { upStarNeed } from "@/advance/shared/rules/curves";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { BasePartTips } from "@/advance/shared/views/popups/BasePartTips";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { SoulType } from "../../protocol";
import { BONE_EVENTS } from "../../soulEvents";
import { elementSkill } from "../../tips/partElementSlot";

/** A bone with its suit, and its next star. */
export class SoulBoneTips extends BasePartTips {
  protected override readonly suitMtype = SoulType.boneSuit;

  constructor() {
    super("SoulBoneTips");
  }

  protected override eventsOf() {
    return BONE_EVENTS;
  }

  protected override getStarGrade(sonType: number): number {
    return App.soul.bones.getStarGrade(sonType);
  }

  /**
   * A suit's grade is kept apart from the stars of its bones, hence the second lookup.
   */
  protected override getSuitGrade(suit: number): number {
    return App.soul.bones.getFetterGrade(suit);
  }

  /**
   * The power is worked out from the attributes alone; the skill text adds nothing to it. A bone
   * without p1 has an empty skill text.
   */
  protected override worthAt(bone: UpgradeTemp, star: number) {
    const attrs = starAttrs(bone, star);
    return { attrs, skill: bone.p1 ? elementSkill(bone, star) : "", power: powerOf(attrs) };
  }

  /**
   * The need depends on the bone's type, star and quality as well as on the count in its cost row,
   * so that count alone is not the price.
   */
  protected override upStepCost(star: number, bone: UpgradeTemp): number {
    return upStarNeed(bone.masType, star, costOf(bone).count, bone.qua);
  }

  protected override sendUpStep(sonType: number): void {
    App.soul.bones.requests.sendStar(sonType);
  }
}
