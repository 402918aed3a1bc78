/*
 * Joins the new-year event to the rest of the game: its manager, proxy, hub frame, camp map, red
 * points, links and bar button. The bar button, the function entry, the draw page entry and the
 * links all go through openNewYearMain, so its conditions hold for each of them. Events raised by
 * the proxy and the helper that opens the hub are declared here as additions to the shared types.
 */
import { addResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { drawPages } from "@/draw/shared/drawPages";
import { addBarButton } from "@/mainui/addBarButton";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { floorOpener } from "@/pve/modes/floors/MapFloorObiter";
import { isStillOn } from "./isStillOn";
import { NewYearCampObiter } from "./NewYearCampObiter";
import { NewYearManager } from "./NewYearManager";
import { NewYearMsgProxy } from "./NewYearMsgProxy";
import { DrawSubTab, NEW_YEAR_LUCK, NewYearSwitch, NewYearTab } from "./protocol";
import { newYearChecks, newYearDot } from "./redPoints";
import { NEW_YEAR_JUMP, NEW_YEAR_TASKS_JUMP } from "./rules";
import type { NewYearMainFrame } from "./views/NewYearMainFrame";

/**
 * Taking the type from the object itself keeps the shared list of checks in step with
 * redPoints.ts.
 */
type NewYearChecks = typeof newYearChecks;

declare module "@/core/App" {
  interface AppMembers {
    newyear: NewYearManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The edition, its gift or its camp. */
    NEW_YEAR: [];
    NEW_YEAR_DRAW: [];
    /** The boss has been struck. */
    NEW_YEAR_HUNTER_HP: [];
    NEW_YEAR_HUNTER: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NewYearChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Answers whether the hub opened on that page, or turned to it. */
    openNewYearMain(page?: number, sub?: number): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewYearMainFrame: NewYearMainFrame;
  }
}

/**
 * Each refusal returns false and leaves the hub as it is. The end of the event is tested first, so
 * its tip wins over the one about the unfinished trial.
 */
function openNewYearMain(page: number = NewYearTab.Draw, sub = 0): boolean {
  const { newyear, ui } = App;
  if (!isStillOn()) return false;
  if (page === NewYearTab.Camp && !newyear.checkTrialFin()) {
    showTip("newyear2");
    return false;
  }
  // Pages count from 0 but opTypeDir from 1: page 3, the camp, is entry 4. A page with no entry
  // skips the switch test.
  const switchId = newyear.opTypeDir[page + 1];
  if (switchId && !isopen(switchId)) return false;
  // A hub that is already up is told to turn its page, and only otherwise is it opened with the
  // same two numbers.
  if (ui.hasUI(UIConst.NEW_YEAR_MAIN)) DispatcherManager.dispatch(GEvent.TOG_CHANGE, page, sub);
  else ui.open(UIConst.NEW_YEAR_MAIN, page, sub);
  return true;
}

/**
 * A function and not a value, since the answer changes as the server clock runs.
 */
const isOn = () => !App.newyear.isEnd();
/**
 * Opens the first page. The boolean answer is dropped, as these callers have no use for it.
 */
const open = () => void SwitchHelps.openNewYearMain();

export default defineFeature({
  models: () => ({ newyear: NewYearManager.instance }),
  proxies: [NewYearMsgProxy],
  frames: { [UIConst.NEW_YEAR_MAIN]: () => import("./views/NewYearMainFrame") },
  maps: { [CampType.NewYear]: bossScene(NewYearCampObiter) },
  register() {
    const place = { openType: NewYearSwitch.Main, page: UIConst.NEW_YEAR_MAIN, isOn };
    addRedPointChecks(newYearChecks);
    addOpenHelpers({ openNewYearMain });
    functionEntries.register(NewYearSwitch.Main, open);
    for (const page of Object.values(NewYearTab)) {
      // The seven pages take keys 33161 to 33167, and the tasks link follows at 33168. One more
      // page would run into that key.
      addJump(NEW_YEAR_JUMP + page, () => SwitchHelps.openNewYearMain(page), place);
    }
    addJump(NEW_YEAR_TASKS_JUMP, () => SwitchHelps.openNewYearMain(NewYearTab.Draw, DrawSubTab.Tasks), place);
    drawPages.register(NEW_YEAR_LUCK, open);
    addResultOpener([CampType.NewYear], floorOpener("FloorWinFrame"));
    addBarButton("left", {
      type: "NEW_YEAR",
      switches: [NewYearSwitch.Main],
      check: isOn,
      recheckOn: [GEvent.NEW_YEAR, QVEvent.UPDATE_HOUR24],
      click: open,
      dot: newYearDot,
      events: [GEvent.NEW_YEAR],
      note: () => App.newyear.getEndTime(),
    });
  },
  start: () => App.ui.returnOnlyWhile(isOn, new Set([UIConst.NEW_YEAR_MAIN])),
});
