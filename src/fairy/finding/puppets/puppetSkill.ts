import { computeSkill } from "@/battle/formulas/computeSkill";
import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";

/** Whoever has a puppet calls one of them into the fight now and then. */
export const puppetSkillSource = skillSource({
  events: [GEvent.FIND_FAIRY_DIRT_REBIRTH],
  into: "specialSkill",
  skills() {
    const count = Object.keys(App.ff.dirtRebirthInfo.db).length;
    const temp = TemplateManager.getSkillTempById(App.ff.getDirtRebirthSkillId());
    return count > 0 && temp ? [{ temp, grade: 1 }] : [];
  },
  finish: computeSkill,
});
