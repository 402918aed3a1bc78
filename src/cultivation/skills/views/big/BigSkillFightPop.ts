import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { hint, spacing } from "@/widgets/theme";
import { BIG_SKILL_EVENTS } from "../../skillEvents";
import { BigSkillFightItem, BigSkillItem } from "./BigSkillItem";

/** Its stars are raised elsewhere, so it does not call for that here. */
class BigSkillChoice extends BigSkillItem {
  protected override dataChanged(skill: UpgradeTemp): void {
    super.dataChanged(skill);
    this.parts.redPointImg.visible = false;
  }
}

const fightPopSkin = skin("BigSkillFightPop", () => {
  const slotList = list({ renderer: BigSkillFightItem, horizontal: true, gap: spacing.md });
  const skillList = list({ renderer: BigSkillChoice, horizontal: true, gap: spacing.xs });
  const hintLab = hint({ textAlign: "center" });
  const frameGroup = popGroup(
    "skill200",
    row({ justify: "center" }, slotList),
    hintLab,
    row({ justify: "center" }, skillList),
  );
  return { root: frameGroup, parts: { frameGroup, slotList, hintLab, skillList } };
});

/** The fight slots of the big skills, and the skills to place in them. The fight casts the one placed last. */
export class BigSkillFightPop extends RefreshingPop<PartsOf<typeof fightPopSkin>, []> {
  constructor() {
    super("BigSkillFightPop", fightPopSkin);
    // It opens without parameters, and draws itself all the same.
    this.preData();
  }

  protected override eventsOf() {
    // Its slots open by and by.
    return [...BIG_SKILL_EVENTS, ...GATE_EVENTS];
  }

  protected override initEvent(): void {
    const { skillList } = this.parts;
    const { skill } = App;
    // What was looked at last may not be the player's yet.
    if (skill.getBigSkillCurrStar(skill.currSelectedSubType) === 0) skill.currSelectedSubType = skill.getCurrIll();
    this.addEnginEvent(skillList, "change", () => {
      skill.currSelectedSubType = skillList.selectedItem?.sonType ?? 0;
    });
  }

  protected override updateView(): void {
    const { slotList, hintLab, skillList } = this.parts;
    const owned = App.skillGrowth.big.datasSort().filter(({ sonType }) => App.skill.getBigSkillCurrStar(sonType) > 0);
    slotList.items = App.skillGrowth.big.getUseBigSkills();
    hintLab.text = Language.getString(owned.length > 0 ? "skill_fight_hint" : "skill_fight_none");
    skillList.items = owned;
    skillList.selectedIndex = owned.findIndex(({ sonType }) => sonType === App.skill.currSelectedSubType);
  }
}
