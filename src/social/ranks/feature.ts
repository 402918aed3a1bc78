/*
 * Ties the rank lists into the game: it types the model, events, screens and helpers for other
 * modules, then registers their values through defineFeature. Register sets up dots, open helpers,
 * rank modes, the login popup and the main screen's button, while start adds the event listeners.
 * Those listeners drive fetchNextList, which asks for the lists of the rank tabs one after another
 * until there is something for the button's dot to show.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { rebirthRow } from "@/core/player/rebirth";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { SwitchId } from "@/core/switches/SwitchId";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { askForList } from "./askForList";
import type { RankFrame } from "./frame/RankFrame";
import type { WorldRankFrame } from "./kit/WorldRankFrame";
import type { LoginRankPop1 } from "./login/LoginRankPop1";
import type { LoginRankPop2 } from "./login/LoginRankPop2";
import { initLoginRank } from "./login/loginRanks";
import { RankManager } from "./RankManager";
import { RankMsgProxy } from "./RankMsgProxy";
import { RankType } from "./RankType";
import type { RankRecord } from "./RankVO";
import { addRankMode } from "./rankModes";
import { rankTabs } from "./rankScreen";
import { RANK_EVENTS, rankChecks } from "./redPoints";

/**
 * An interface can extend a named type but not a bare typeof expression, hence this alias. Checks
 * added to rankChecks become known to RedPointChecks through it.
 */
type RankChecks = typeof rankChecks;

declare module "@/core/App" {
  interface AppMembers {
    rank: RankManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RANK_UPDATE_DATA: [list: RankRecord];
    RANK_LAST_LIST: [list: RankRecord];
    RANK_LAST_PLACES: [];
    RANK_WORSHIP_UPDATE: [];
    RANK_GLORIOUS_INFO: [];
    RANK_GLORIOUS_LIST: [];
    BT_RANK_STAGE_LIST: [];
    BT_RANK_STAGE_INFO: [];
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RankChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRankFrame(page?: number): void;
    /** Any lists that have a rank mode. The first tab is 1. */
    openWorldRank(types: readonly RankType[], tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RankFrame: RankFrame;
    WorldRankFrame: WorldRankFrame;
  }
  interface Popups {
    LoginRankPop1: LoginRankPop1;
    LoginRankPop2: LoginRankPop2;
  }
}

/** The dot of the main screen's button judges by the lists that have come, so one more is asked for until it is lit. */
function fetchNextList(): void {
  // The dot's check comes last and ends the fetching: once it is lit, further lists would not
  // change the button.
  if (!App.common.sendOver || !isopen(SwitchId.RankLists, false) || rankChecks.checkRankZanRP()) return;
  // The search stops at the first tab without a record. While that list is on its way, askForList
  // returns early because of reqDict, so repeated events neither send twice nor skip ahead to the
  // next tab.
  const next = rankTabs().find(({ rankType }) => !App.rank.getData(rankType));
  if (next) askForList(next.rankType);
}

/**
 * The guards of fetchNextList can change with the first two events, and RANK_EVENTS give it a
 * chance to go on when rank data changes.
 */
const FETCH_EVENTS = [GEvent.SEND_OVER, GEvent.SWITCH_CHANGE, GEvent.CHAPTER_CHANGE, ...RANK_EVENTS] as const;

export default defineFeature({
  models: () => ({ rank: RankManager.instance }),
  proxies: [RankMsgProxy],
  frames: {
    // The screens and popups are imported on demand, so their code loads when one is opened and
    // not with the feature.
    [UIConst.RANKFRAME]: () => import("./frame/RankFrame"),
    WorldRankFrame: () => import("./kit/WorldRankFrame"),
  },
  popups: {
    LoginRankPop1: () => import("./login/LoginRankPop1"),
    LoginRankPop2: () => import("./login/LoginRankPop2"),
  },
  register() {
    // Looks the helper up at the moment of the click, so it may be defined before addOpenHelpers
    // runs below.
    const open = () => SwitchHelps.openRankFrame();
    addRedPointChecks(rankChecks);
    addOpenHelpers({
      openRankFrame: openHelper({ screen: UIConst.RANKFRAME, switches: [SwitchId.RankLists] }),
      // Tabs count from 1 and the array from 0, so tab 2 opens types[1]. The whole array goes
      // along for the other tabs.
      openWorldRank: (types, tab = 1) => void App.ui.open("WorldRankFrame", types[tab - 1], types),
    });
    functionEntries.register(SwitchId.RankLists, open);
    addRankMode(RankType.rank_cap, { title: "ranks1", score: "ranks1" });
    addRankMode(RankType.rank_turnup, {
      title: "ranks12",
      score: "ranks12",
      // The score of this list is a rebirth grade, so the text of its row is shown. A grade
      // without a row gives an empty text.
      scoreText: (grade) => rebirthRow(grade)?.desc ?? "",
    });
    addLoginPopup(LoginPopup.Ranks, () => {
      // The setting is read when the login popups run, not at registration.
      if (GConfig.AUTO_POPUPS) initLoginRank();
    });
    bindSlot("rankBtn", {
      switches: [SwitchId.RankLists],
      click: open,
      dot: { check: rankChecks.checkRankZanRP, events: RANK_EVENTS },
    });
  },
  start() {
    // The answer to a request may have been lost with the link.
    DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, () => App.rank.forgetRequests());
    for (const event of FETCH_EVENTS) DispatcherManager.addListener(event, fetchNextList);
  },
});
