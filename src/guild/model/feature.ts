/*
 * Plugs the guild's model into the app: its manager becomes `App.family`, its proxy takes the
 * server's messages, and the dots, the level condition and the tie between guild screens and
 * membership are set up with callbacks that read `App.family` when called.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { announceCount } from "./announceCount";
import { FamilyManager, guildScreens } from "./FamilyManager";
import { FamilyMsgProxy } from "./FamilyMsgProxy";
import { guildChecks } from "./redPoints";
import { GUILD_LEVEL_CONDITION } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    family: FamilyManager;
  }
}

export default defineFeature({
  models: () => ({ family: FamilyManager.instance }),
  proxies: [FamilyMsgProxy],
  register() {
    addRedPointChecks(guildChecks);
    // Without a guild `g` is absent, so progress counts as 0.
    addCondition(GUILD_LEVEL_CONDITION, { progress: () => App.family.familyInfo.g ?? 0, text: "family109" });
  },
  start() {
    App.ui.returnOnlyWhile(() => App.family.isJoin, guildScreens);
    announceCount(() => App.family.fShopCion, GEvent.FAMILY_COST);
  },
});
