/*
 * Creates the two skill models under the `App` names declared here, and adds the summon buttons to
 * the skill bar in the `bars` step.
 */
import { SkillToolView } from "@/battle/skills/bar/SkillToolView";
import { defineFeature } from "@/core/features/defineFeature";
import { CallSkgmSkillView } from "./CallSkgmSkillView";
import { ShikigamiSkillAI } from "./ShikigamiSkillAI";
import { TreasureSkillAI } from "./TreasureSkillAI";

declare module "@/core/App" {
  interface AppMembers {
    skgmSkillai: ShikigamiSkillAI;
    treaSkillAi: TreasureSkillAI;
  }
}

export default defineFeature({
  models: () => ({ skgmSkillai: new ShikigamiSkillAI(), treaSkillAi: new TreasureSkillAI() }),
  steps: { bars: () => SkillToolView.instance.addTapSkills(new CallSkgmSkillView()) },
});
