import { App } from "@/core/App";
import { defineFeature, installer } from "@/core/features/defineFeature";
import { PlayerSKillAI } from "./PlayerSKillAI";
import { PlayerSkillQueue } from "./PlayerSkillQueue";

declare module "@/core/App" {
  interface AppMembers {
    skillai: PlayerSKillAI;
    psq: PlayerSkillQueue;
  }
}

export default defineFeature({
  models() {
    const psq = new PlayerSkillQueue();
    return { psq, skillai: new PlayerSKillAI(psq) };
  },
  installers: [
    installer("proxies", "skillSources", (sources) => {
      for (const source of sources) App.skillai.addSource(source);
    }),
  ],
});
