import type { CardAbility } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { isLegend, talentsOf } from "../model/rules";
import { skillOfTalent, skillPicture } from "./talentSkill";

/** The skill and the talents of a companion. The card of a legend stands for its first life, unless it is given in another. */
export function cardAbilities(card: UpgradeTemp): CardAbility[] {
  const skill: CardAbility = {
    icon: skillPicture(skillOfTalent(card)),
    name: Language.getString("advance_skill"),
    legendQuality: isLegend(card) ? card.qua : undefined,
    open: () => void App.ui.showPopup("ShikigamiSkillTips", card),
  };
  const talents = talentsOf(card).map((talent): CardAbility => {
    const told = skillOfTalent(talent);
    return {
      icon: skillPicture(told),
      name: told?.name ?? "",
      isLearnt: () => App.shikigami.isTalentOpen(talent),
      open: () => void App.ui.showPopup("ShikigamiTalentPop", talent),
    };
  });
  return [skill, ...talents];
}
