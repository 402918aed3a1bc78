/*
 * Joins four camp types to their map controllers and supplies the popups, result frame and HUD
 * pieces that go with their fights. `register` only hands over factories and callbacks, while
 * `start` sets the luck messages going and listens for lucky rolls. The reward callbacks look up
 * the present map's camp on each call, so they follow the player from map to map.
 */
import { bossRewardsSlot, damageRankPanelSlot, pveDamagePanelSlot } from "@/battle/hud/hudSlots";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { MapHelps } from "@/world/scene/MapHelps";
import { CampType } from "../campaign/camps";
import { bossScene, MapSingleBossObiter, MapVipBossotiter } from "./boss/bossMaps";
import { MapGodCampObiter } from "./floors/MapGodCampObiter";
import { DamageRankView } from "./hud/DamageRankView";
import type { FloorWinFrame } from "./hud/FloorWinFrame";
import { LuckyRollAction } from "./hud/LuckyRollAction";
import type { LuckyRollFrame } from "./hud/LuckyRollFrame";
import type { MonsterRewardView } from "./hud/MonsterRewardView";
import type { MuitBossRewardFrame } from "./hud/MuitBossRewardFrame";
import { PveDamageView } from "./hud/PveDamageView";
import { tellLuck } from "./steps/tellLuck";

/**
 * Types only: each key here has its loader under the same name in `popups` below, and the two must
 * stay in step.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FloorWinFrame: FloorWinFrame;
    LuckyRollFrame: LuckyRollFrame;
    MuitBossRewardFrame: MuitBossRewardFrame;
    MonsterRewardView: MonsterRewardView;
  }
}

/** The reward previews of the present map's camp. */
const rewardsHere = () => App.campaign.getCampById(App.scene.mapId)?.pre;

export default defineFeature({
  popups: {
    // Each frame's module loads when its function is called. The imports of these classes above
    // are type-only, and a value import would load them along with this feature.
    FloorWinFrame: () => import("./hud/FloorWinFrame"),
    LuckyRollFrame: () => import("./hud/LuckyRollFrame"),
    MuitBossRewardFrame: () => import("./hud/MuitBossRewardFrame"),
    MonsterRewardView: () => import("./hud/MonsterRewardView"),
  },
  maps: {
    [CampType.God]: bossScene(MapGodCampObiter),
    [CampType.Activity]: bossScene(MapSingleBossObiter),
    // These maps go by the names of their bosses, who are introduced.
    [CampType.PersonalBoss]: bossScene(MapSingleBossObiter, { bossRewards: "button", mapName: "none" }),
    [CampType.VipBoss]: bossScene(MapVipBossotiter, { bossRewards: "button", mapName: "none" }),
  },
  register() {
    // Activity camps share the personal boss's controller but get no opener here.
    addResultOpener([CampType.PersonalBoss, CampType.VipBoss], byOutcome("ShikigamiResultWinFrame"));
    damageRankPanelSlot.fill(() => new DamageRankView());
    pveDamagePanelSlot.fill(() => new PveDamageView());
    bossRewardsSlot.fill({
      // Both must hold: a scene type that shows rewards, and a camp with previews. A map without a
      // camp gives undefined, hence false.
      offered: () => MapHelps.showBossReward(App.scene.sceneType) && Boolean(rewardsHere()),
      preview: () => MapHelps.showBossRewardByType(App.scene.sceneType, { pv: rewardsHere() }),
    });
  },
  start() {
    tellLuck();
    // Both kinds of roll become the same queued action, with the event's rolls as its argument.
    for (const event of [GEvent.BOSS_LUCKY_ROLL, GEvent.DEVIL_LUCKY_ROLL]) {
      DispatcherManager.addListener(event, (rolls) => App.aqueue.addAction(LuckyRollAction, rolls));
    }
  },
});
