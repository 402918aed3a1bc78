/*
 * Fills a skill popup for one phantom card. The texts and the damage come from the skill's
 * configuration, while the note under them comes from the card's present standing with the player.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { skillOfItem } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { PHANTOM_EVENTS } from "../phantomEvents";
import { PhantomType } from "../protocol";

/** The skill that a card brings into the fight. */
export class PhantomStarSkillPop extends BaseSkillTipPopUI<[card: number]> {
  constructor() {
    super("PhantomStarSkillPop");
  }

  protected override eventsOf() {
    return PHANTOM_EVENTS;
  }

  protected override describe(card: number): SkillTip {
    // A card without a skill gets blank texts and zeros instead of an error. The damage is kept in
    // tenths and rounded down: 1255 is shown as 125.
    const { name = "", icon = 0, desc = "", damagep1 = 0 } = skillOfItem(PhantomType.card, card, 0) ?? {};
    return {
      titleKey: "phantom_card_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      kind: SkillKind.Active,
      note: Language.getString(standingOf(card)),
      blocks: [["shikigami14", StringUtil.getString(desc, Math.floor(damagep1 / 10))]],
    };
  }
}

/**
 * Fighting is tested first, so a fighting card is not called resting; star grade 0 counts as
 * asleep.
 */
function standingOf(card: number): string {
  if (App.phd.god.getIsIll(card)) return "phantom_fighting";
  return App.phd.getStarGrade(card) > 0 ? "phantom_resting" : "phantom_asleep";
}
