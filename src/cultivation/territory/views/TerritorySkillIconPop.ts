/*
 * Describes the territory's skill for the shared skill tip: its present form, whether it is
 * active, and its text at each grade. The step is read from App.territory on every call of
 * describe, and TERRITORY_EXP is named as the event that concerns the tip.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import type { SkillLevel } from "@/advance/shared/views/parts/growthRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { territoryRow, territorySkill } from "../rules";

/** The skill of the territory, and what it becomes with every step. */
export class TerritorySkillIconPop extends BaseSkillTipPopUI<[territory: number]> {
  constructor() {
    super("TerritorySkillIconPop");
  }

  protected override eventsOf() {
    return [GEvent.TERRITORY_EXP];
  }

  protected override describe(territory: number): SkillTip {
    const { maxgrade = 0, qua } = territoryRow() ?? {};
    const currGrade = App.territory.getTerritoryStep(territory);
    // At step 0 territorySkill still answers with the skill of step 1, so the tip has an icon and
    // a text while its note says inactive.
    const skill = territorySkill(currGrade);
    // A grade whose skill is absent or has no text yields an empty list, which flatMap drops, so
    // no blank level is listed.
    const levels = sequence(maxgrade, 1).flatMap((grade): SkillLevel[] => {
      const desc = territorySkill(grade)?.desc;
      return desc ? [{ grade, desc, currGrade }] : [];
    });
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      kind: SkillKind.Passive,
      quality: qua,
      note: currGrade
        ? Language.getString("territory_step", StringUtil.getNumString(currGrade))
        : Language.getString("advance_inactive"),
      blocks: [["shikigami14", skill?.desc ?? ""]],
      levels,
    };
  }
}
