/*
 * Joins the campaign code to the rest of the program: it adds three models to `App`, names the
 * message proxies, and fills two slots through which other code reaches the campaign. Its
 * listeners copy map events into `App.campaign`, and begin the monster-god watch once `SEND_OVER`
 * has come.
 */
import { currentBossSlot } from "@/battle/hud/hudSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { strollSlot } from "@/core/ui/actions/UnaskedPopupAction";
import { CampaignManager } from "./CampaignManager";
import { CampaignMsgProxy } from "./CampaignMsgProxy";
import { ChallengeManager } from "./ChallengeManager";
import { ChallengeMsgProxy } from "./ChallengeMsgProxy";
import { CampType } from "./camps";
import { InfCampManager } from "./InfCampManager";

declare module "@/core/App" {
  interface AppMembers {
    campaign: CampaignManager;
    infCamp: InfCampManager;
    challenge: ChallengeManager;
  }
}

const MONSTER_GOD_STATE = 1;

/** It needs the server's clock, so it waits for the initial data. */
function watchMonsterGod(): void {
  App.campaign.checkMonsterGod();
  // Asks the server only if the camp table has a camp of this type.
  if (App.campaign.getCampsByType(CampType.MonsterGod).length > 0) CampaignMsgProxy.sendMonsterGod(MONSTER_GOD_STATE);
}

export default defineFeature({
  register() {
    currentBossSlot.fill((id) => {
      App.campaign.curBossId = id;
    });
    // Reads `App.campaign` when the slot is called, not while it is being filled.
    strollSlot.fill(() => App.campaign.isOnTheWay);
  },
  models: () => ({ campaign: new CampaignManager(), infCamp: new InfCampManager(), challenge: new ChallengeManager() }),
  proxies: [CampaignMsgProxy, ChallengeMsgProxy],
  start() {
    DispatcherManager.addListener(GEvent.SEND_OVER, watchMonsterGod);
    // Each sale replaces the list on offer, whereas a purchase below adds one id to those already
    // bought.
    DispatcherManager.addListener(GEvent.MAP_BUFFS_ON_SALE, (buffs) => {
      App.campaign.mapBuffs = buffs;
    });
    DispatcherManager.addListener(GEvent.MAP_BUFF_BOUGHT, ({ id }) => App.campaign.boughtMapBuffs.push(id));
    // Damage records belong to the map being left, so they are cleared here rather than by each
    // screen.
    DispatcherManager.addListener(GEvent.SCENE_LEAVE, () => App.campaign.forgetDamage());
  },
});
