import { App } from "@/core/App";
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
  steps: { bars: () => App.ui.addBar(new CallSkgmSkillView()) },
});
