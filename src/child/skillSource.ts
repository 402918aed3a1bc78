/*
 * Turns the number of children at work into one battle skill, with CHILD_BIRTH as its event.
 */
import { computeSkill } from "@/battle/formulas/computeSkill";
import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";

const SORT = 2;

/** The children at work strike together, the harder the more they are. */
export const childSkillSource = skillSource({
  events: [GEvent.CHILD_BIRTH],
  into: "specialSkill",
  // The grade is the head count, so three at work give grade 3; with nobody at work there is no
  // skill.
  skills() {
    const grade = App.child.workCount();
    return grade > 0 ? [{ temp: TemplateManager.getSkillTempById(App.child.childSkillId), grade, sort: SORT }] : [];
  },
  finish: computeSkill,
});
