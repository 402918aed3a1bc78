/*
 * Plugs the rank races into the game: the manager as App.gor, the message proxy, the frame and the
 * popup loaded on demand, and in register the rank modes, red dots, bar button and login popup.
 * The activity page, the switch entry and the bar button all lead to openGameOpenRank, which
 * decides what the player gets to see. Whether the activity runs is read from
 * App.funny.gameOpenRank through isOn.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SoundIds } from "@/core/sound/SoundIds";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import type { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { RaceKind } from "../races/raceTypes";
import { rankRaces } from "../races/rankRaces";
import { GameOpenManager } from "./GameOpenManager";
import { GameOpenMsgProxy } from "./GameOpenMsgProxy";
import { GAME_OPEN_SWITCH, GameOpenTab } from "./protocol";
import { GAME_OPEN_EVENTS, gameOpenChecks } from "./redPoints";
import { GAME_OPEN_RACES, gameOpenRewards } from "./rules";
import type { GameOpenLastRankPop } from "./views/GameOpenLastRankPop";
import type { GameOpenRankFrame } from "./views/GameOpenRankFrame";

type GameOpenChecks = typeof gameOpenChecks;

declare module "@/core/App" {
  interface AppMembers {
    gor: GameOpenManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Another race runs, or a winner has become known. */
    GAME_OPEN_RANK_STEP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // The type is derived from the checks object itself, so a check added there is known on
  // RedPointUtils without a second list to maintain.
  interface RedPointChecks extends GameOpenChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openGameOpenRank(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GameOpenRankFrame: GameOpenRankFrame;
  }
  interface Popups {
    GameOpenLastRankPop: GameOpenLastRankPop;
  }
}

/** Before the leaders of the lists greet the player. */
const LAST_RACES = LoginPopup.Ranks - 3;

const isOn = () => App.funny.gameOpenRank !== undefined;

/**
 * Without the activity there is only a notice. A frame that is already open is sent the tab by
 * event instead of being opened again, and otherwise the frame opens with its sound. A caller that
 * names no tab gets the rank tab, 7.
 */
function openGameOpenRank(tab: number = GameOpenTab.Rank): void {
  if (!isOn()) {
    showTip("public035");
  } else if (App.ui.hasUI(UIConst.GAME_OPEN_RANK)) {
    DispatcherManager.dispatch(GEvent.TOG_CHANGE, tab);
  } else {
    App.sound.playEff(SoundIds.fs_chongbang);
    App.ui.open(UIConst.GAME_OPEN_RANK, tab);
  }
}

class LastRaceAction extends UnaskedPopupAction<[list: RankType]> {
  protected override execute(): void {
    this.showPopup("GameOpenLastRankPop", this.paramData);
  }
}

/** Whoever has won something in a race hears of it after login until it is taken, also when the races are over. */
function showUnclaimed(): void {
  if (!GConfig.AUTO_POPUPS) return;
  // The search stops at the first hit in race order, so one call queues at most one popup, even if
  // several lists have something to take.
  const won = GAME_OPEN_RACES.find(({ list }) => App.rank.getIsNeedOpen(list));
  if (won) App.aqueue.addAction(LastRaceAction, won.list);
}

export default defineFeature({
  models: () => ({ gor: GameOpenManager.instance }),
  proxies: [GameOpenMsgProxy],
  frames: { [UIConst.GAME_OPEN_RANK]: () => import("./views/GameOpenRankFrame") },
  popups: { GameOpenLastRankPop: () => import("./views/GameOpenLastRankPop") },
  register() {
    for (const race of GAME_OPEN_RACES) {
      const { list, type } = race;
      addRankMode(list, {
        title: `gor_list_${type}`,
        score: `gor_8_${type}`,
        rewards: gameOpenRewards(race),
        once: true,
        // Worked out on each call, because the running race changes while the rank mode stays
        // registered. Comparing by identity works since App.gor.race returns an element of this
        // same array. During race 3 its list ends at the start time plus 3 * 2 = 6 days, and the
        // other lists have no end.
        endSecond: () => (App.gor.race === race ? App.gor.getGameOpenTypeEndTime() : undefined),
      });
    }
    addRedPointChecks(gameOpenChecks);
    addActivityPages({
      [ActivityType.GameOpenRank]: { open: () => openGameOpenRank(), isOpen: () => isopen(GAME_OPEN_SWITCH, false) },
    });
    addOpenHelpers({ openGameOpenRank });
    functionEntries.register(GAME_OPEN_SWITCH, () => openGameOpenRank());
    addLoginPopup(LAST_RACES, showUnclaimed);
    rankRaces.register(RaceKind.GameOpen, {
      // Needs both the open switch and a running race. After the last race App.gor.race is
      // undefined, and so is the answer.
      current: () => (isopen(GAME_OPEN_SWITCH, false) && App.gor.race ? [App.gor.getCurRankType()] : undefined),
      open: () => SwitchHelps.openGameOpenRank(),
    });
    // The button's check depends on the activity itself, which none of the red dot events stands
    // for, so its update event is added here.
    const events = [...GAME_OPEN_EVENTS, GEvent.FUNNY_TEMP_UPDATE];
    addBarButton("top", {
      type: "game_open_rank",
      switches: [GAME_OPEN_SWITCH],
      check: isOn,
      recheckOn: events,
      click: () => SwitchHelps.openGameOpenRank(),
      dot: { check: gameOpenChecks.checkGameOpenEnter, events },
    });
  },
  start: () => App.ui.returnOnlyWhile(isOn, new Set([UIConst.GAME_OPEN_RANK])),
});
