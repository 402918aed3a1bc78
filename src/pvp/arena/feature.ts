/*
 * Plugs the arena into the game: model, message proxy, frame, reward popup and battle map, then
 * its entries in the shared registries. Everything that opens the arena goes through one helper,
 * guarded by one switch. After a fight the mirror outcome entry reports the result and works out
 * the rewards, while the ranking and the road mode both take their end time from the arena model.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { roadModes } from "@/fairy/road/roadModes";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { ArenaManager } from "./ArenaManager";
import { ArenaMsgProxy } from "./ArenaMsgProxy";
import { ARENA_JUMP, ARENA_SCENE } from "./protocol";
import { ARENA_EVENTS, arenaChecks } from "./redPoints";
import { ARENA_RANK_REWARDS, fightGoods } from "./rules";
import type { ArenaFrame } from "./views/ArenaFrame";
import type { ArenaRankRewardPopUI } from "./views/ArenaRankRewardPopUI";

type ArenaChecks = typeof arenaChecks;

declare module "@/core/App" {
  interface AppMembers {
    arena: ArenaManager;
  }
}
/**
 * The empty tuple means the event carries no data; listeners read the model instead.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    ARENA_INFO: [];
  }
}
/**
 * Takes its members from the checks themselves, so a new check needs no entry here.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ArenaChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The server's own arena. */
    openProvoke(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ArenaFrame: ArenaFrame;
  }
  interface Popups {
    ArenaRankRewardPopUI: ArenaRankRewardPopUI;
  }
}

const SWITCH = MODE_SWITCHES[RoadMode.Arena];
/**
 * The model holds milliseconds and the clock counts seconds: 5999 becomes 5. It is a function
 * because the end time is filled in only when the server's info arrives.
 */
const endSecond = () => Math.floor(App.arena.arenaVo.etime / 1000);

export default defineFeature({
  models: () => ({ arena: ArenaManager.instance }),
  proxies: [ArenaMsgProxy],
  frames: { [UIConst.ARENA]: () => import("./views/ArenaFrame") },
  popups: { ArenaRankRewardPopUI: () => import("./views/ArenaRankRewardPopUI") },
  maps: { [ARENA_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true, unreported: true }) },
  register() {
    // Looks the helper up when called, so this line may stand before the helper is added below.
    const open = () => SwitchHelps.openProvoke();
    addRedPointChecks(arenaChecks);
    addOpenHelpers({ openProvoke: openHelper({ screen: UIConst.ARENA, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addJump(ARENA_JUMP, open, { openType: SWITCH, page: UIConst.ARENA });
    buyTypes.register(BuyType.Arena, { send: ArenaMsgProxy.arenaBuyCount });
    mirrorOutcomes.register(RobotKind.Arena, {
      // The server is sent 1 for a win and 0 for a defeat.
      report: (won) => ArenaMsgProxy.arenaFightRet(Number(won)),
      rewards: (won) => App.fairyroad.withPrivilege(fightGoods(won)),
      showsBars: true,
    });
    // Receives endSecond itself and not its result, so the ranking can read the end time current
    // at that moment.
    addRankMode(RankType.arena_week, {
      title: "arena_week",
      score: "crossarena64",
      power: "harry11",
      rewards: ARENA_RANK_REWARDS,
      endSecond,
    });
    roadModes.register(RoadMode.Arena, {
      open,
      redDot: { check: arenaChecks.checkArenaPvPRP, events: ARENA_EVENTS },
      rank: () => RankType.arena_week,
      // The seconds left are worked out on each call from the server's clock, so a wrong clock on
      // the device does not matter.
      clock: () => ({ caption: "arena_ends_in", seconds: endSecond() - App.clock.serverSecond }),
      events: [GEvent.ARENA_INFO],
    });
  },
});
