/*
 * Sets up how fights end: it registers which frame each scene type opens, provides the result
 * manager and fills the slot for the revival view. Scene types without an opener of their own fall
 * back to the manager's general one. Two listeners keep the manager's state to a single fight: a
 * result replaces the goods, and leaving the scene drops the companions' damage.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { revivalViewSlot } from "../maps/fightSlots";
import { RoomRequest } from "../room/protocol";
import { ResultManager } from "./ResultManager";
import { addResultOpener, byOutcome, openCptrialResult, showResultFrame } from "./resultOpeners";
import type { CpTrialWinFrame } from "./views/CpTrialWinFrame";
import type { NoRewardResultFrame } from "./views/NoRewardResultFrame";
import type { PvPLoseFrame, PvPWinFrame } from "./views/PvPWinFrame";
import type { ResultLoseFrame } from "./views/ResultLoseFrame";
import type { ResultWinFrame, ResultWinNoItemFrame, ShikigamiResultWinFrame } from "./views/ResultWinFrame";
import { RevivalView } from "./views/RevivalView";

declare module "@/core/App" {
  interface AppMembers {
    result: ResultManager;
  }
}

/**
 * The frames are imported as types only, so naming them here loads none of their modules.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ResultWinFrame: ResultWinFrame;
    ResultWinNoItemFrame: ResultWinNoItemFrame;
    ShikigamiResultWinFrame: ShikigamiResultWinFrame;
    ResultLoseFrame: ResultLoseFrame;
    PvPWinFrame: PvPWinFrame;
    PvPLoseFrame: PvPLoseFrame;
    NoRewardResultFrame: NoRewardResultFrame;
    CpTrialWinFrame: CpTrialWinFrame;
  }
}

const PVP_SCENES = [11, 12, 78];
const WAR_GOD_HALL_SCENE = 96;
/** The camps of time and space, where only the damage counts. */
const SCORED_SCENES = [45, 74];

/**
 * Names its own frame for a defeat; with one argument, `byOutcome` would use `ResultLoseFrame`.
 */
const openPvpResult = byOutcome("PvPWinFrame", "PvPLoseFrame");

/** A seat in the hall may be all that there is to win. */
function openHallResult(outcome: number, result: MapResult): void {
  // Missing and empty awards count alike. A defeat goes on to the opener for fights between
  // players, whatever the awards.
  if (outcome === MapOutcome.Win && !result.awards?.length) showResultFrame("ResultWinNoItemFrame", result);
  else openPvpResult(outcome, result);
}

/**
 * The request to revive goes out only when the view calls back. The view is returned so that
 * whoever asked for it through the slot can handle it further.
 */
function showRevival(seconds: number): RevivalView {
  const view = new RevivalView();
  view.show(seconds, () => App.socket.sendArgs(RoomRequest.revive));
  return view;
}

/**
 * `register` only fills registries and slots and does not touch `App.result`, which `models`
 * provides. The listeners in `start` look it up each time they run.
 */
export default defineFeature({
  register() {
    revivalViewSlot.fill(showRevival);
    addResultOpener(PVP_SCENES, openPvpResult);
    addResultOpener([WAR_GOD_HALL_SCENE], openHallResult);
    addResultOpener(SCORED_SCENES, openCptrialResult);
  },
  models: () => ({ result: new ResultManager() }),
  popups: {
    // Each module is imported when its frame is asked for. Several frames may share one module, as
    // the three victory frames do.
    ResultWinFrame: () => import("./views/ResultWinFrame"),
    ResultWinNoItemFrame: () => import("./views/ResultWinFrame"),
    ShikigamiResultWinFrame: () => import("./views/ResultWinFrame"),
    ResultLoseFrame: () => import("./views/ResultLoseFrame"),
    PvPWinFrame: () => import("./views/PvPWinFrame"),
    PvPLoseFrame: () => import("./views/PvPWinFrame"),
    NoRewardResultFrame: () => import("./views/NoRewardResultFrame"),
    CpTrialWinFrame: () => import("./views/CpTrialWinFrame"),
  },
  start() {
    // Before any map controller listens, so that the goods are there when it drops them.
    DispatcherManager.addListener(GEvent.MAP_RESULT, ({ awards = [] }) => {
      // A result without awards sets an empty list, so the goods of an earlier fight cannot show
      // up again.
      App.result.goodsList = awards;
    });
    // What the companions did elsewhere is no part of the next fight.
    DispatcherManager.addListener(GEvent.SCENE_LEAVE, () => {
      // Puts a new object in place instead of emptying the old one, so a view that still holds the
      // old totals keeps them.
      App.result.skgm_damageDir = {};
    });
  },
});
