/*
 * Builds a row of buttons for the skills that don't cast themselves. Each skill event rebuilds the
 * whole row from `App.skillai`, and a tap hands the skill back to `App.skillai`. `skillItems`
 * holds the same items as the row, so that others can find a button in it.
 */
import { SkillType } from "@/battle/records/SkillType";
import { namedSkillButton } from "@/battle/skills/bar/namedSkillButton";
import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { BUTTON_GAP } from "@/battle/skills/bar/SkillToolView.skin";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, row, skin } from "@/engine";

const bigSkillBarSkin = skin("BigSkillBar", () => {
  const itemGroup = row({ gap: BUTTON_GAP });
  return { root: itemGroup, parts: { itemGroup } };
});

/** The skills that wait for the player's tap, such as the transformation. They stand on the skill bar. */
export class BigSkillBar extends BaseUI<PartsOf<typeof bigSkillBarSkin>> {
  skillItems: readonly SkillToolItem[] = [];

  constructor() {
    super("BigSkillBar", bigSkillBarSkin);
  }

  static get instance(): BigSkillBar {
    return singleton(BigSkillBar);
  }

  /** The button that transforms the player. Other skills may stand before it. */
  get transformationItem(): SkillToolItem | undefined {
    // An item without data is passed over, and the result is undefined while no such skill is in
    // the row.
    return this.skillItems.find(({ data }) => data?.asSType(SkillType.PhantomGod));
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.SKILL_SVO_UPDATE, GEvent.BIGSKILL_SVO_UPDATE], this.updateSkillItems);
  }

  private updateSkillItems(): void {
    const { itemGroup } = this.parts;
    const { takeSkill, phantomGodSkill } = App.skillai;
    // Taken skills come first and phantom god skills after them. A skill of grade 0 is left out,
    // as is one set to autocast.
    const skills = [...takeSkill.values(), ...phantomGodSkill.values()].filter(
      ({ autocast, grade }) => !autocast && grade > 0,
    );
    // The old items are disposed, so a reference to one doesn't outlast the next update.
    itemGroup.disposeChildren();
    this.visible = skills.length > 0;
    this.skillItems = skills.map((skill) => {
      const item = new SkillToolItem().set({ data: skill });
      const isTransformation = skill.asSType(SkillType.PhantomGod);
      itemGroup.addChild(namedSkillButton(item, isTransformation ? Language.getString("skill_transform") : undefined));
      item.on("tap", () => {
        // The skill is added only if `selected()` agrees; otherwise the tap does nothing.
        if (item.selected()) App.skillai.addSkillVo(skill);
      });
      return item;
    });
  }
}
