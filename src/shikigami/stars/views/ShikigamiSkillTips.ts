/*
 * Describes a card's attack skill and its magic for the shared skill popup. The skill comes from
 * the card's present row, the magic from the p5 of the card itself. Whatever depends on the
 * player's state goes through the protected hooks, so a subclass can replace those values and keep
 * describe as it is.
 */
import type { SkillDetail } from "@/advance/shared/views/parts/growthRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { skillTextAt } from "@/battle/formulas/computeSkill";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { App } from "@/core/App";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { attackText } from "../../growth/attackText";
import { presentRow, slotOf } from "../../model/rules";
import { STAR_EVENTS } from "../redPoints";

/**
 * Takes the cooldown in seconds and shows it as attacks per second: 0.5 gives 1 / 0.5, written
 * "2.0". A cooldown of 0 shows 0, where the division would give Infinity. damagep1 is turned from
 * per mille into percent, and damagep2 loses its fraction.
 */
function detailsOf({ damagep1 = 0, damagep2 = 0 }: SkillTemp, cooldown: number): SkillDetail[] {
  return [
    {
      desc: Language.getString("skilldesc12"),
      value: Language.getString("task61", damagep1 / PER_MILLE_IN_PERCENT),
    },
    { desc: Language.getString("skilldesc13"), value: Math.trunc(damagep2) },
    {
      desc: Language.getString("skilldesc14"),
      value: Language.getString("skilldesc15", cooldown > 0 ? (1 / cooldown).toFixed(1) : 0),
    },
  ];
}

/** The attack of a companion, and the magic that it casts besides. */
export class ShikigamiSkillTips extends BaseSkillTipPopUI<[card: UpgradeTemp]> {
  constructor() {
    super("ShikigamiSkillTips");
  }

  protected override eventsOf() {
    return STAR_EVENTS;
  }

  protected override describe(card: UpgradeTemp): SkillTip {
    const present = this.presentOf(card);
    // A missing skill falls back to id 0, and the fields below allow for no template being found:
    // icon 0, an empty name and no details.
    const skill = TemplateManager.getSkillTempById(present.skillid ?? 0);
    // Read from the card and not from its present row, so a legend's life does not alter which
    // magic is told.
    const magic = TemplateManager.getSkillTempById(Number(card.p5 ?? 0));
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: present.name ?? "",
      blocks: [
        ["advance_effect", attackText(present, this.supportOf(card))],
        magic && ["skgm_magic", `${magic.name}\n${skillTextAt(magic, this.stepOf(card) + 1)}`],
      ],
      details: skill && detailsOf(skill, this.cooldownOf(skill)),
    };
  }

  /** Hook: the row that gives the card its skill. */
  protected presentOf(card: UpgradeTemp): UpgradeTemp {
    return presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType));
  }

  /** Hook: the step of the card's slot, with which its magic grows. */
  protected stepOf(card: UpgradeTemp): number {
    // describe adds one to this, so a slot at step 0 shows the magic's text for 1.
    return App.shikigami.getShikigmiStep(slotOf(card));
  }

  /** Hook: the seconds between two attacks, which haste shortens. */
  protected cooldownOf({ cd = 0 }: SkillTemp): number {
    // The haste is worked out in milliseconds, so a cd of 2 goes in as 2000, and the result is
    // turned back into the seconds that detailsOf expects.
    return SkillUtils.hastened(cd * MS_PER_SECOND, App.player.playerBattleData) / MS_PER_SECOND;
  }

  /** Hook: the power behind a summoned kind. */
  protected supportOf(card: UpgradeTemp): number {
    return App.shikigami.getTotalKnghtSupCap(slotOf(card));
  }
}
