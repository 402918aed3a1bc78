/*
 * Plugs the divine expedition into the app. The default export hands over the model, the message
 * proxy and a loader for each screen, while register() adds what other systems look up by key: red
 * points, the open helper, a jump, event popups and a rank mode. The views are imported as types
 * only, so from here their code is reached through the dynamic imports alone. The module
 * declarations give the same names their static types, so a new screen takes an entry there as
 * well as a loader.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { eventPops } from "@/pve/events/TriggerEventManager";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { bandScreens, isInBand } from "../model/bandScreens";
import { BandSwitch } from "../model/rules";
import { bandWording } from "../ranks/addBandRank";
import { MINING_EVENT } from "./area/protocol";
import type { MiningEventPop } from "./area/views/MiningEventPop";
import type { SpaceDAreaFrame } from "./area/views/SpaceDAreaFrame";
import { DivineExpeditionManager } from "./DivineExpeditionManager";
import { DivineExpeditionMsgProxy } from "./DivineExpeditionMsgProxy";
import type { DivineExpUpMainPop } from "./lineUp/DivineExpUpMainPop";
import { progressText } from "./progressText";
import { DIVINE_JUMP, EXPEDITION_BOSS } from "./protocol";
import { divineChecks } from "./redPoints";
import type { DExpBattleMainView } from "./replay/DExpBattleMainView";
import { DIVINE_REWARDS } from "./rules";
import type { DExpBossPop } from "./views/DExpBossPop";
import type { DivineBattleRewardPop } from "./views/DivineBattleRewardPop";
import type { DivineExpeditionFrame } from "./views/DivineExpeditionFrame";

type DivineChecks = typeof divineChecks;

/**
 * Gives App.dem its type; the value behind it comes from models() below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    dem: DivineExpeditionManager;
  }
}
/**
 * Derived from the very object that register() passes to addRedPointChecks, so a check added to
 * divineChecks is typed without an edit here.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DivineChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openDivineArea(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DivineExpeditionFrame: DivineExpeditionFrame;
    SpaceDAreaFrame: SpaceDAreaFrame;
  }
  interface Popups {
    DivineBattleRewardPop: DivineBattleRewardPop;
    DivineExpUpMainPop: DivineExpUpMainPop;
    DExpBossPop: DExpBossPop;
    MiningEventPop: MiningEventPop;
    DExpBattleMainView: DExpBattleMainView;
  }
}

export default defineFeature({
  models: () => ({ dem: DivineExpeditionManager.instance }),
  proxies: [DivineExpeditionMsgProxy],
  frames: {
    DivineExpeditionFrame: () => import("./views/DivineExpeditionFrame"),
    // Keyed by the constant that register() also adds to bandScreens, so the two stay in step if
    // its value changes.
    [UIConst.SPACE_DIVINE]: () => import("./area/views/SpaceDAreaFrame"),
  },
  popups: {
    DivineBattleRewardPop: () => import("./views/DivineBattleRewardPop"),
    DivineExpUpMainPop: () => import("./lineUp/DivineExpUpMainPop"),
    MiningEventPop: () => import("./area/views/MiningEventPop"),
    DExpBossPop: () => import("./views/DExpBossPop"),
    DExpBattleMainView: () => import("./replay/DExpBattleMainView"),
  },
  register() {
    bandScreens.add("DivineExpeditionFrame").add(UIConst.SPACE_DIVINE);
    addRedPointChecks(divineChecks);
    addOpenHelpers({
      openDivineArea: openHelper({
        screen: "DivineExpeditionFrame",
        switches: [BandSwitch.DivineArea],
        allows: isInBand,
      }),
    });
    // The arrow looks the helper up when the jump is followed, not when it is registered.
    addJump(DIVINE_JUMP, () => SwitchHelps.openDivineArea(), { openType: BandSwitch.DivineArea });
    eventPops.register(EXPEDITION_BOSS, "DExpBossPop");
    eventPops.register(MINING_EVENT, "MiningEventPop");
    // The place of the bandWording spread matters: a key it shares with the entries before it
    // replaces theirs, while the entries after it replace its own.
    addRankMode(RankType.DIVINEXP_RANK, {
      title: "dexp_rank",
      score: "dexp_progress",
      rewards: DIVINE_REWARDS,
      ownScore: "dexp_progress",
      ...bandWording,
      scoreText: progressText,
      // A function, as is the limit below, so that the end time and the text are read when they
      // are asked for and not once at start-up.
      endSecond: () => App.bt.getEndTime(),
      limit: () => Language.getString("dexp_no_place"),
    });
  },
});
