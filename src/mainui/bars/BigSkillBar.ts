/*
 * Shows the skills that do not cast themselves as a row of icons with names. Either skill event
 * throws the row away and builds it again from the two collections in `App.skillai`, so the bar
 * keeps nothing between updates but the list of its items. A tap goes the other way and hands the
 * skill back to `App.skillai`.
 */
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { SKILL_BARS } from "@/battle/skills/bar/skillBars";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, row, skin } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { BUTTON, barMetrics } from "../barMetrics";

const bigSkillBarSkin = skin("BigSkillBar", () => {
  // Beside the right bar, and above the notices.
  const right = 2 * (BUTTON.width + barMetrics.margin);
  const itemGroup = row({ right, bottom: barMetrics.leftBarBottom + BUTTON.height, gap: barMetrics.margin });
  return { root: itemGroup, parts: { itemGroup } };
});

/** Across the foot, as on the buttons of the other bars. */
const NAME = { horizontalCenter: 0, bottom: 0, size: 16, bold: true, touchEnabled: false } as const;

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
    // Skills from `takeSkill` stand before those from `phantomGodSkill`. One at grade 0 gets no
    // button, even if it does not cast itself.
    const skills = [...takeSkill.values(), ...phantomGodSkill.values()].filter(
      ({ autocast, grade }) => !autocast && grade > 0,
    );
    // Without this the new icons would join the old ones. An item that somebody kept from an
    // earlier `skillItems` is disposed here too, so read the list afresh after an update.
    itemGroup.disposeChildren();
    this.skillItems = skills.map((skill) => {
      const item = new SkillToolItem().set({ data: skill, horizontalCenter: 0 });
      const nameTxt = outlinedText({ ...ONE_LINE, ...NAME, text: nameOf(skill) });
      itemGroup.addChild(group(BUTTON, item, nameTxt));
      item.on("tap", () => {
        // The skill is handed on only if `selected()` gives a truthy answer, so a tap may have no
        // effect.
        if (item.selected()) App.skillai.addSkillVo(skill);
      });
      return item;
    });
  }
}

function nameOf(skill: SkillAttackVO): string {
  if (skill.asSType(SkillType.PhantomGod)) return Language.getString("skill_transform");
  // A skill without a template keeps its button and merely has no name below it.
  return TemplateManager.getSkillTempById(skill.tid)?.name ?? "";
}
