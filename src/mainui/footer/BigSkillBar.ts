import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { SKILL_BUTTON_SIZE } from "@/battle/skills/bar/SkillToolItem.skin";
import { BUTTON_GAP } from "@/battle/skills/bar/SkillToolView.skin";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, row, skin } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";

const bigSkillBarSkin = skin("BigSkillBar", () => {
  const itemGroup = row({ gap: BUTTON_GAP });
  return { root: itemGroup, parts: { itemGroup } };
});

const BUTTON = { width: SKILL_BUTTON_SIZE, height: SKILL_BUTTON_SIZE };
/** Across the foot, as on the buttons of the other bars. */
const NAME = { horizontalCenter: 0, bottom: -8, size: 16, bold: true, touchEnabled: false } as const;

/** The skills that wait for the player's tap, such as the transformation. They stand on the skill bar. */
export class BigSkillBar extends BaseUI<PartsOf<typeof bigSkillBarSkin>> {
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
    this.visible = skills.length > 0;
    this.skillItems = skills.map((skill) => {
      const item = new SkillToolItem().set({ data: skill, horizontalCenter: 0 });
      const nameTxt = outlinedText({ ...ONE_LINE, ...NAME, text: nameOf(skill) });
      itemGroup.addChild(group(BUTTON, item, nameTxt));
      item.on("tap", () => {
        if (item.selected()) App.skillai.addSkillVo(skill);
      });
      return item;
    });
  }
}

function nameOf(skill: SkillAttackVO): string {
  if (skill.asSType(SkillType.PhantomGod)) return Language.getString("skill_transform");
  return TemplateManager.getSkillTempById(skill.tid)?.name ?? "";
}
