/*
 * Plugs the dan ladder into the game. The module declarations widen the shared types, and the
 * definition at the end supplies what they promise: the model, the proxy, the views and the map.
 * Its register step then ties the mode to red dots, jumps, function entries, mirror fights,
 * rankings and the road. What changes during play, such as the player's dan and the time left, is
 * passed as callbacks that read App.danbattle when called.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { roadModes } from "@/fairy/road/roadModes";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { addRankMode } from "@/social/ranks/rankModes";
import { MapOutcome } from "@/world/map/protocol";
import { DanBattleManager } from "./DanBattleManager";
import { DanBattleMsgProxy } from "./DanBattleMsgProxy";
import { DAN_JUMP, DAN_SCENE, DanOp } from "./protocol";
import { DAN_EVENTS, danChecks } from "./redPoints";
import { DAN_RANKS, danRewards } from "./rules";
import type { DanBattleFrame } from "./views/DanBattleFrame";
import type { DanBattleRecordPop } from "./views/DanBattleRecordPop";
import type { DanRankRewardPop } from "./views/DanRankRewardPop";
import type { DanSweepResultFrame } from "./views/DanSweepResultFrame";

/**
 * Taken from danChecks itself, so a check added there joins the shared RedPointChecks type without
 * a second list.
 */
type DanChecks = typeof danChecks;

declare module "@/core/App" {
  interface AppMembers {
    danbattle: DanBattleManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    DAN_BATTLE_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DanChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openDanBattle(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DanBattleFrame: DanBattleFrame;
  }
  // Types only. Each name here needs an importer under the same name in the popups of the feature
  // below.
  interface Popups {
    DanBattleRecordPop: DanBattleRecordPop;
    DanRankRewardPop: DanRankRewardPop;
    DanSweepResultFrame: DanSweepResultFrame;
  }
}

/**
 * One switch serves the opener, the function entry and the jump, so they open and close together.
 */
const SWITCH = MODE_SWITCHES[RoadMode.DanBattle];
/**
 * Divides et by 1000 and rounds down, which makes it comparable with App.clock.serverSecond: 90500
 * gives 90. It is a function so that it follows the latest info.
 */
const endSecond = () => Math.floor(App.danbattle.danBattleInfo.et / 1000);

function addRanks(): void {
  // Indexes start at 0 and dans at 1, so the first rank type gets the title and the rewards of dan
  // 1.
  for (const [index, type] of DAN_RANKS.entries()) {
    addRankMode(type, {
      title: `danbattle04_${index + 1}`,
      score: "harry11",
      rewards: danRewards(index + 1),
      endSecond,
      // The order is that of the ladder, and the score only its number. Others show their power, and the player his dan.
      texts: ({ cap }) => ({ score: StringUtil.formatNumber_4(cap) }),
      ownScore: "danbattle11",
      scoreText: () => Language.getString(`danbattle04_${App.danbattle.dan}`),
    });
  }
}

export default defineFeature({
  models: () => ({ danbattle: DanBattleManager.instance }),
  proxies: [DanBattleMsgProxy],
  frames: { [UIConst.DAN_BATTLE]: () => import("./views/DanBattleFrame") },
  popups: {
    // The views load when first needed. That is why they are imported above as types only: an
    // ordinary import would pull them in with this module.
    DanBattleRecordPop: () => import("./views/DanBattleRecordPop"),
    DanRankRewardPop: () => import("./views/DanRankRewardPop"),
    DanSweepResultFrame: () => import("./views/DanSweepResultFrame"),
  },
  maps: { [DAN_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true, unreported: true }) },
  register() {
    // Looks the opener up at the time of the call, since openDanBattle is added to SwitchHelps
    // only a few lines further down.
    const open = () => SwitchHelps.openDanBattle();
    addRedPointChecks(danChecks);
    addOpenHelpers({ openDanBattle: openHelper({ screen: UIConst.DAN_BATTLE, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addJump(DAN_JUMP, open, { openType: SWITCH, page: UIConst.DAN_BATTLE });
    mirrorOutcomes.register(RobotKind.DanBattle, {
      // There are just two reports: a fight that is not won is sent as a loss.
      report: (won) => DanBattleMsgProxy.sendLevelBattle(DanOp.Report, won ? MapOutcome.Win : MapOutcome.Loss),
      showsBars: true,
    });
    addRanks();
    roadModes.register(RoadMode.DanBattle, {
      open,
      redDot: { check: danChecks.checkDanBattleRP, events: DAN_EVENTS },
      // Dan 3 reads index 2. The fallbacks cover a dan outside the list and then an empty list, so
      // the result is never undefined.
      rank: () => DAN_RANKS[App.danbattle.dan - 1] ?? DAN_RANKS[0] ?? "405",
      // Worked out anew at each call: with an end at 1000 and a server second of 940 it gives 60.
      // Once the end has passed the number is negative.
      clock: () => ({ caption: "arena_ends_in", seconds: endSecond() - App.clock.serverSecond }),
      events: [GEvent.DAN_BATTLE_INFO],
    });
  },
});
