/*
 * Puts the skill models on `App` and feeds the skill AI. Features list their `skillSources`, the
 * inlay slots among them, and the installer passes each one to `App.skillai`, so that model has to
 * exist by then.
 */
import { App } from "@/core/App";
import { defineFeature, installer } from "@/core/features/defineFeature";
import { inlaySource } from "./inlaySource";
import { PlayerSKillAI } from "./PlayerSKillAI";
import { PlayerSkillQueue } from "./PlayerSkillQueue";
import { SkillManager } from "./SkillManager";
import { SkillMsgProxy } from "./SkillMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    skill: SkillManager;
    skillai: PlayerSKillAI;
    psq: PlayerSkillQueue;
  }
}

export default defineFeature({
  models() {
    // Made first, because the AI has to work on the same queue that `App.psq` gives out.
    const psq = new PlayerSkillQueue();
    return { skill: SkillManager.instance, psq, skillai: new PlayerSKillAI(psq) };
  },
  proxies: [SkillMsgProxy],
  skillSources: [inlaySource],
  installers: [
    installer("proxies", "skillSources", (sources) => {
      for (const source of sources) App.skillai.addSource(source);
    }),
  ],
});
