import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { SKILL_BARS } from "@/battle/skills/bar/skillBars";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, row, skin } from "@/engine";
import { BUTTON, barMetrics } from "../barMetrics";

const bigSkillBarSkin = skin("BigSkillBar", () => {
  // Beside the right bar, and above the notices.
  const right = 2 * (BUTTON.width + barMetrics.margin);
  const itemGroup = row({ right, bottom: barMetrics.leftBarBottom + BUTTON.height, gap: barMetrics.margin });
  return { root: itemGroup, parts: { itemGroup } };
});

/** The skills that wait for the player's tap, such as the transformation. */
export class BigSkillBar extends BarView<PartsOf<typeof bigSkillBarSkin>> {
  protected override _barType = SKILL_BARS;
  skillItems: readonly SkillToolItem[] = [];

  constructor() {
    super("BigSkillBar", bigSkillBarSkin);
  }

  static get instance(): BigSkillBar {
    return singleton(BigSkillBar);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.SKILL_SVO_UPDATE, GEvent.BIGSKILL_SVO_UPDATE], this.updateSkillItems);
  }

  private updateSkillItems(): void {
    const { itemGroup } = this.parts;
    const { takeSkill, phantomGodSkill } = App.skillai;
    const skills = [...takeSkill.values(), ...phantomGodSkill.values()].filter(
      ({ autocast, grade }) => !autocast && grade > 0,
    );
    itemGroup.disposeChildren();
    this.skillItems = skills.map((skill) => {
      const item = itemGroup.addChild(new SkillToolItem().set({ data: skill }));
      item.on("tap", () => {
        if (item.selected()) App.skillai.addSkillVo(skill);
      });
      return item;
    });
  }
}
