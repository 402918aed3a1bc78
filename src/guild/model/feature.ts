import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { FamilyManager } from "./FamilyManager";
import { FamilyMsgProxy } from "./FamilyMsgProxy";
import { guildChecks } from "./redPoints";
import { GUILD_LEVEL_CONDITION } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    family: FamilyManager;
  }
}

/** Tells those who spend or show the guild coins, and no others, when there are more or fewer. */
function announceCoins(): void {
  let coins = App.family.fShopCion;
  DispatcherManager.addListener(GEvent.GOODS_UPDATE, () => {
    const { fShopCion } = App.family;
    if (fShopCion !== coins) DispatcherManager.dispatch(GEvent.FAMILY_COST);
    coins = fShopCion;
  });
}

export default defineFeature({
  models: () => ({ family: FamilyManager.instance }),
  proxies: [FamilyMsgProxy],
  register() {
    addRedPointChecks(guildChecks);
    addCondition(GUILD_LEVEL_CONDITION, { progress: () => App.family.familyInfo.g ?? 0, text: "family109" });
  },
  start: announceCoins,
});
