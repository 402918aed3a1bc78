/*
 * Registers wandering with the rest of the game: its model, proxy, screens, maps, guide and the
 * many lists that other features read. The type declarations extend the shared interfaces to match
 * what is registered here. register() ties the entry points to one switch and one opener, and most
 * callbacks read App.yunyou when called, so the lists show the current state without being
 * registered again.
 */
import { duelSlot } from "@/battle/maps/fightSlots";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { roadModes } from "@/fairy/road/roadModes";
import { addQueueRow, QueueType } from "@/guide/daily/queueRows";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { FairyPvpMsgProxy } from "./FairyPvpMsgProxy";
import { NoviceNodeFairyPvp } from "./guideNodes";
import { leaderDuels } from "./leaderDuels";
import { MapYunyouBossObiter } from "./MapYunyouBossObiter";
import {
  DEMON_SCENE,
  FairyPvpOp,
  WANDERING_FIGHTS_CONDITION,
  WANDERING_JUMP,
  WANDERING_LEFT_CONDITION,
  WANDERING_SCENE,
  WANDERING_TICKET,
} from "./protocol";
import { WANDERING_EVENTS, wanderingChecks } from "./redPoints";
import { WANDERING_RANK_REWARDS } from "./rules";
import type { YunyouFrame } from "./views/YunyouFrame";
import type { YunyouRewardPopUI } from "./views/YunyouRewardPopUI";
import { YunyouManager } from "./YunyouManager";

/**
 * An interface cannot extend a `typeof` expression directly, so the type needs this name. Checks
 * added to wanderingChecks are then typed without further work here.
 */
type WanderingChecks = typeof wanderingChecks;

declare module "@/core/App" {
  interface AppMembers {
    yunyou: YunyouManager;
  }
}
declare module "@/core/events/GEvent" {
  // The empty tuples mean that these events carry no arguments; listeners read App.yunyou instead.
  interface GameEvents {
    FAIRY_PVP: [];
    /** A box of the day has been claimed, or all are closed again. */
    YUNYOU_STEP_AWARD: [];
    YUNYOU_RECORED: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends WanderingChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFairyPvp(): void;
    /** To where the leader of the wanderers is challenged. */
    openFairyLead(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    YunyouFrame: YunyouFrame;
  }
  interface Popups {
    YunyouRewardPopUI: YunyouRewardPopUI;
  }
}

/**
 * One switch serves the opener, the function entry, the jump and the queue row, so they are all
 * governed by the same condition.
 */
const SWITCH = MODE_SWITCHES[RoadMode.Wandering];
/** The number of fights that the list of activities names, tickets included. */
const FIGHTS_NAMED = 8;

function queueStatus() {
  const { yunyou } = App;
  // Tickets count as fights: 3 fights left and 2 tickets make 5, and the row is marked as ready.
  // The row turns to the countdown when both are 0.
  const count = yunyou.getYunyouNum() + App.goods.getCountByTId(WANDERING_TICKET);
  const title = Language.getString("public228", Language.getString("yunyou16"), count, FIGHTS_NAMED);
  // The second number of the recovery tuple is the interval; the first, skipped here, is the
  // maximum that note() uses.
  const [, interval] = yunyou.fairyRecoverTime;
  // With nothing left, the row names the time of the next fight: a countTime of 1000 and an
  // interval of 600 give 1600.
  return count > 0 ? { title, state: "public219", dot: true } : { title, until: yunyou.getCountTime() + interval };
}

/**
 * The two views are imported above as types and loaded through import() when needed. Importing
 * them as values would load them together with this feature.
 */
export default defineFeature({
  models: () => ({ yunyou: YunyouManager.instance }),
  proxies: [FairyPvpMsgProxy],
  frames: { [UIConst.YUNYOU]: () => import("./views/YunyouFrame") },
  popups: { YunyouRewardPopUI: () => import("./views/YunyouRewardPopUI") },
  maps: {
    [WANDERING_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true }),
    [DEMON_SCENE]: bossScene(MapYunyouBossObiter),
  },
  guides: { [GuideId.FairyPvp]: NoviceNodeFairyPvp },
  register() {
    // The helper is looked up at the call, not here, so `open` can be created before the next
    // lines add openFairyPvp.
    const open = () => SwitchHelps.openFairyPvp();
    addRedPointChecks(wanderingChecks);
    addOpenHelpers({ openFairyPvp: openHelper({ screen: UIConst.YUNYOU, switches: [SWITCH] }) });
    // The leader is reached through the same screen, so this helper shares the opener and its
    // switch check.
    addOpenHelpers({ openFairyLead: open });
    duelSlot.fill(leaderDuels);
    functionEntries.register(SWITCH, open);
    addJump(WANDERING_JUMP, open, { openType: SWITCH, page: UIConst.YUNYOU });
    addResultOpener([DEMON_SCENE], byOutcome("ShikigamiResultWinFrame"));
    mirrorOutcomes.register(RobotKind.FairyPvp, {
      // The outcome travels as a number: 1 for a win, 0 for a defeat.
      report: (won) => FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Report, Number(won)),
      serverResult: true,
      showsBars: true,
    });
    roadModes.register(RoadMode.Wandering, {
      open,
      redDot: { check: wanderingChecks.checkFRUpPVPItemRed, events: WANDERING_EVENTS },
      rank: () => RankType.YUNYOU_RANK,
      // The remaining seconds are worked out at each call, so the clock does not keep the value
      // from registration.
      clock: () => ({ caption: "arena_ends_in", seconds: DateUtil.getEndWeekSec() }),
      note() {
        // The maximum comes from the recovery data; tickets are left out of this note, unlike in
        // queueStatus.
        const [maximum] = App.yunyou.fairyRecoverTime;
        return Language.getString("yunyou07", "#41ff28", App.yunyou.getYunyouNum(), maximum);
      },
      events: [GEvent.FAIRY_PVP, GEvent.YUNYOU_RECORED],
    });
    addRankMode(RankType.YUNYOU_RANK, {
      title: "yunyou_title",
      score: "yunyou_points",
      rewards: WANDERING_RANK_REWARDS,
      texts: playerAndGuild,
      endSecond: weekEnds,
    });
    // Progress here is the running count of fights in new_all_count, whereas the condition after
    // it looks at the fights still left, which go down again when used.
    addCondition(WANDERING_FIGHTS_CONDITION, {
      progress: () => App.yunyou.fairyPvpInfo.new_all_count,
      packText: "yunyou_fights",
    });
    addCondition(WANDERING_LEFT_CONDITION, { progress: () => App.yunyou.getYunyouNum(), text: "yunyou_fights" });
    // The amount bought is sent as the value of the Buy operation.
    buyTypes.register(BuyType.FairyRoad, { send: (count) => FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Buy, count) });
    // GOODS_UPDATE is among the events because tickets are part of the count; without it the row
    // would keep the old number after tickets are gained or spent.
    addQueueRow({
      type: QueueType.Wandering,
      switchId: SWITCH,
      status: queueStatus,
      events: [GEvent.FAIRY_PVP, GEvent.GOODS_UPDATE],
      go: open,
      // Asks the server without opening the screen, since the status is built from App.yunyou,
      // which starts out with zeros.
      request: () => FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Ask),
    });
  },
});
