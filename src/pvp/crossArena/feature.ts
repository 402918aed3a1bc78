/*
 * Plugs the cross arena into the rest of the game: its manager, message proxy, screens, two fight
 * maps and, in register, its entries in the shared registries. Most entries are functions that
 * read App.crossArena.crossArenaVo when called, so they follow the latest info from the server
 * without being registered again. Screens and the fight map are loaded by dynamic import, when
 * first asked for. The module declarations only add types; the values behind them come from models
 * and from the calls in register.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { roadModes } from "@/fairy/road/roadModes";
import { addQueueRow, type QueueStatus, QueueType } from "@/guide/daily/queueRows";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { CrossArenaManager } from "./CrossArenaManager";
import { CrossArenaMsgProxy } from "./CrossArenaMsgProxy";
import { finalsClock, supportsNote } from "./finalsClock";
import {
  CROSS_ARENA_JUMP,
  CROSS_MATCHES_CONDITION,
  CrossOp,
  FINALS_SCENE,
  LADDER_SCENE,
  SeasonStatus,
} from "./protocol";
import { CROSS_ARENA_EVENTS, crossArenaChecks } from "./redPoints";
import { FINAL_RANK_REWARDS, FINAL_TITLES, LADDER_RANK_REWARDS, matchTries } from "./rules";
import type { CrossArenaFrame } from "./views/CrossArenaFrame";
import type { CrossArenaHistoryFrame } from "./views/CrossArenaHistoryFrame";
import type { CrossArenaMatchFrame } from "./views/CrossArenaMatchFrame";
import type { CrossArenaRecordFrame } from "./views/CrossArenaRecordFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence this alias. A check
 * added to crossArenaChecks is typed through it without a change here.
 */
type CrossChecks = typeof crossArenaChecks;

/**
 * Types alone: the key has to match the one in models below, which supplies the manager itself.
 */
declare module "@/core/App" {
  interface AppMembers {
    crossArena: CrossArenaManager;
  }
}
declare module "@/core/events/GEvent" {
  // Carries no data, so listeners read crossArenaVo again.
  interface GameEvents {
    CROSS_ARENA_INFO: [];
    /** The search for a match is over, whatever has come of it. */
    CROSS_ARENA_MATCHED: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CrossChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openCrossArena(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CrossArenaFrame: CrossArenaFrame;
  }
  interface Popups {
    CrossArenaHistoryFrame: CrossArenaHistoryFrame;
    CrossArenaMatchFrame: CrossArenaMatchFrame;
    CrossArenaRecordFrame: CrossArenaRecordFrame;
  }
}

const SWITCH = MODE_SWITCHES[RoadMode.CrossArena];
/**
 * Counted from the place of Activities, so that it moves along if that one does.
 */
const BEFORE_NEWS = LoginPopup.Activities - 2;

/**
 * The row has three forms: the finals' caption outside the ladder, the matches left while there
 * are some, and otherwise a countdown to the next day.
 */
function queueStatus(): QueueStatus {
  const { count, status, time } = App.crossArena.crossArenaVo;
  const name = Language.getString("crossarena96");
  // On the day of the finals nobody is matched.
  if (status !== SeasonStatus.Ladder) {
    // In the rounds, time is the server second at which the fights begin; once the season is over
    // there is nothing to wait for, so no end is given.
    return { title: name, state: finalsClock().caption, until: status === SeasonStatus.Over ? undefined : time };
  }
  const title = Language.getString("public228", name, count, matchTries().daily);
  // The check repeats the test of status and count, but also depends on the switch, so the dot can
  // be missing although matches are left.
  if (count > 0) return { title, state: "public219", dot: crossArenaChecks.checkCrossArenaCount() };
  // The end is a server second, not a duration: at second 1,000,000 with 3,600 left in the day, it
  // is 1,003,600.
  return { title, until: App.clock.serverSecond + DateUtil.getEndDaySec() };
}

/**
 * Both scenes share this loader, so a match of the ladder and one of the finals run on the same
 * class, which tells them apart by scene type when it reports.
 */
const loadMatchMap = async () => (await import("./MapCrossArenaObiter")).MapCrossArenaObiter;

export default defineFeature({
  models: () => ({ crossArena: CrossArenaManager.instance }),
  proxies: [CrossArenaMsgProxy],
  frames: { [UIConst.ARENA_CROSS]: () => import("./views/CrossArenaFrame") },
  popups: {
    CrossArenaHistoryFrame: () => import("./views/CrossArenaHistoryFrame"),
    CrossArenaMatchFrame: () => import("./views/CrossArenaMatchFrame"),
    CrossArenaRecordFrame: () => import("./views/CrossArenaRecordFrame"),
  },
  maps: {
    [LADDER_SCENE]: lazyBossScene(loadMatchMap, { sharedMoves: true }),
    [FINALS_SCENE]: lazyBossScene(loadMatchMap, { sharedMoves: true }),
  },
  register() {
    // The arrow matters: openCrossArena is only added to SwitchHelps two lines below, so it must
    // be looked up at the call and not here.
    const open = () => SwitchHelps.openCrossArena();
    addRedPointChecks(crossArenaChecks);
    addOpenHelpers({ openCrossArena: openHelper({ screen: UIConst.ARENA_CROSS, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addLoginPopup(BEFORE_NEWS, () => App.crossArena.promptByRound());
    addJump(CROSS_ARENA_JUMP, open, { openType: SWITCH, page: UIConst.ARENA_CROSS });
    addResultOpener([LADDER_SCENE, FINALS_SCENE], byOutcome("PvPWinFrame", "PvPLoseFrame"));
    buyTypes.register(BuyType.CrossArena, {
      send: (count) => CrossArenaMsgProxy.crossArenaRequest(CrossOp.Buy, count),
    });
    // Counts the matches of a lifetime, not count, which holds those left today.
    addCondition(CROSS_MATCHES_CONDITION, {
      progress: () => App.crossArena.crossArenaVo.new_all_count,
      packText: "cross_matches",
    });
    // With 200,000 seconds left in the week, endSecond lies 113,600 ahead, a day of 86,400 less.
    // During the last day of the week it already lies in the past.
    addRankMode(RankType.cross_arena_rank, {
      title: "cross_rank",
      score: "crossarena64",
      rewards: LADDER_RANK_REWARDS,
      limit: () => Language.getString("crossarena75"),
      isGlobal: true,
      // The ladder closes as the day of the finals begins.
      endSecond: () => App.clock.serverSecond + DateUtil.getEndWeekSec() - DAY_SECONDS,
    });
    // The score is the number of rounds reached, so 5 is shown as 4 victories, and both 1 and 0 as
    // 0.
    addRankMode(RankType.cross_arena_final_rank, {
      title: "cross_final_rank",
      score: "cross_rounds",
      // Everybody drawn has reached the first round, without a victory.
      scoreText: (reached) => String(Math.max(0, reached - 1)),
      titles: FINAL_TITLES,
      rewards: FINAL_RANK_REWARDS,
      isGlobal: true,
    });
    addQueueRow({
      type: QueueType.CrossArena,
      switchId: SWITCH,
      status: queueStatus,
      events: [GEvent.CROSS_ARENA_INFO],
      go: open,
    });
    // The red dot listens to more events than the clock and the note, because its checks also look
    // at target packs and rank rewards, which change without CROSS_ARENA_INFO.
    roadModes.register(RoadMode.CrossArena, {
      open,
      redDot: { check: crossArenaChecks.checkCrossArenaEnterRp, events: CROSS_ARENA_EVENTS },
      // Chosen at the call, since the season passes from ladder to finals while the game is
      // running.
      rank: () => (App.crossArena.isFinals ? RankType.cross_arena_final_rank : RankType.cross_arena_rank),
      clock: finalsClock,
      note: supportsNote,
      events: [GEvent.CROSS_ARENA_INFO],
    });
  },
});
