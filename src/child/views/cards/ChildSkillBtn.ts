/*
 * Draws one skill of a child as a slot button and opens its tips on a tap. It holds the child's
 * row and the skill with its star, but reads the child's present star again at each redraw, so
 * CHILD_UPSTAR is enough to light it up.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { getChildSkillIcon } from "../../childIcons";
import { ChildType } from "../../model/protocol";
import type { ChildSkill } from "../../model/rules";
import { ChildSkillTips } from "./ChildSkillTips";

/** One skill of a child, grey until the child has stars enough. */
export class ChildSkillBtn extends SlotButton {
  constructor(
    private readonly child: UpgradeTemp,
    private readonly skill: ChildSkill,
  ) {
    super();
    this.name = "ChildSkillBtn";
    this.on("tap", () => popOver(ChildSkillTips, child, skill));
    listenWhileAlive(this, [GEvent.CHILD_UPSTAR], this.updateView);
    this.updateView();
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(this);
  }

  /**
   * The star needed is included: a skill of star 3 is lit at grade 3 and grey at grade 2. If the
   * skill has no row, icon 0 and an empty name are used.
   */
  private updateView(): void {
    const { icon = 0, name = "" } = rowOf(ChildType.Skill, this.skill.sonType) ?? {};
    this.show(getChildSkillIcon(icon), name, App.child.getStarGrade(this.child.sonType) >= this.skill.star);
  }
}
