/*
 * Plugs the duel into the game: its state, messages, window, map, red dot, ranking and ways of
 * opening. The type declarations extend the shared registries, so that the names registered
 * further down are known to the compiler. Views and map are imported on demand, while state and
 * proxy are loaded with this module. The switch number ties together the opener, the function
 * entry and the jump, which lead to the same window.
 */
import { addResultOpener, openCptrialResult } from "@/battle/results/resultOpeners";
import { resultPlaces } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { BarType, FIGHT_MAP_BARS } from "@/mainui/BarType";
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import { playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { FamilyDuelManager } from "./FamilyDuelManager";
import { FamilyDuelMsgProxy } from "./FamilyDuelMsgProxy";
import { duelChecks } from "./redPoints";
import { DUEL_JUMP, DUEL_RANK_REWARDS, DUEL_SCENE, DUEL_SWITCH } from "./rules";
import type { FamilyDuelFrame } from "./views/FamilyDuelFrame";

declare module "@/core/App" {
  interface AppMembers {
    fd: FamilyDuelManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAMILY_DUEL_INFO: [];
    FAMILY_DUEL_COUNT: [];
    FAMILY_DUEL_RECORD: [];
    /** The player may enter the map. */
    FAMILY_DUEL_ENTER: [result: number];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFamilyDuelRp(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFamilyDuel(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyDuelFrame: FamilyDuelFrame;
  }
}

/**
 * The dynamic import keeps the map's code out of the first load until the scene asks for it.
 */
const loadDuelMap = async () => (await import("./MapFamilyDuelObiter")).MapFamilyDuelObiter;

export default defineFeature({
  models: () => ({ fd: FamilyDuelManager.instance }),
  proxies: [FamilyDuelMsgProxy],
  frames: { FamilyDuelFrame: () => import("./views/FamilyDuelFrame") },
  // The talk on the map takes the place of the chat's strip.
  maps: {
    [DUEL_SCENE]: lazyBossScene(loadDuelMap, {
      sharedMoves: true,
      quiet: true,
      hiddenBars: FIGHT_MAP_BARS | BarType.Chat,
    }),
  },
  register() {
    // The helper is looked up when called, so this may stand before the line that registers it.
    const open = () => SwitchHelps.openFamilyDuel();
    addRedPointChecks(duelChecks);
    addOpenHelpers({ openFamilyDuel: openHelper({ screen: "FamilyDuelFrame", switches: [DUEL_SWITCH] }) });
    functionEntries.register(DUEL_SWITCH, open);
    addJump(DUEL_JUMP, open, { openType: DUEL_SWITCH, page: "FamilyDuelFrame" });
    // Result and result texts are both keyed by the scene number, the same one under which the map
    // is listed above.
    addResultOpener([DUEL_SCENE], openCptrialResult);
    resultPlaces.register(DUEL_SCENE, () => ({ lifeKey: "fd_life_left", slainKey: "fd_foe_felled" }));
    addRankMode(RankType.FAMILY_DUEL, {
      title: "fd_rank_title",
      score: "soaring08",
      rewards: DUEL_RANK_REWARDS,
      endSecond: weekEnds,
      texts: playerAndGuild,
    });
  },
  // Losing the guild drops the foes, records, scene and key, but keeps step and time. The
  // challenge counts and the request times are not part of what is reset.
  start: () => DispatcherManager.addListener(GEvent.FAMILY_CLEARED, () => App.fd.reset()),
});
