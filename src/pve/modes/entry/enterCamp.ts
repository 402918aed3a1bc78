import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { TextArgument } from "@/core/text/Language";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { CampTemp } from "@/pve/campaign/camps";
import { clearScreens } from "@/widgets/frame/clearScreens";

type Wording = readonly [key: string, ...args: TextArgument[]];

/** One stop on the way into a camp. `usualChecks` has those that most camps share. */
export interface EntryCheck {
  holds(camp: CampTemp): boolean;
  /** What the player is told when it does not. */
  tip?(camp: CampTemp): Wording;
  /** In place of a tip: a question. A yes goes on. */
  ask?(camp: CampTemp): Wording;
  /** Or anything else, such as an offer to buy. */
  otherwise?(camp: CampTemp): void;
}

export interface EntryRoad {
  /** In order: the first that does not hold ends the road. */
  checks: readonly EntryCheck[];
  /** The screen that opens again on the way back, with its parameters. */
  back?: readonly [screen: ScreenId, ...params: unknown[]];
  /** Notes for the map's controller what was chosen. */
  prepare?(camp: CampTemp): void;
  /** Runs once the player is on the way. */
  entered?(camp: CampTemp): void;
  /** In place of entering at once, asks the server, whose answer calls `enterMap`. */
  request?(camp: CampTemp): void;
}

/** The one road into a camp's or a boss's map: the checks, then remember the way back, close the screens and enter. */
export function enterCamp(camp: CampTemp | undefined, road: EntryRoad): void {
  if (camp) walk(camp, road, 0);
}

/** Whether all of these hold; the player hears of the first that does not. */
export function passes(camp: CampTemp, checks: readonly EntryCheck[]): boolean {
  const failed = checks.find((check) => !check.holds(camp));
  if (failed) refuse(camp, failed, () => {});
  return failed === undefined;
}

export function enterMap(mapId: number, back?: EntryRoad["back"]): void {
  if (back) App.ui.enterMapOpenUI(mapId, back[0], null, false, ...back.slice(1));
  clearScreens();
  App.scene.enter(mapId);
}

function walk(camp: CampTemp, road: EntryRoad, from: number): void {
  const at = road.checks.findIndex((check, index) => index >= from && !check.holds(camp));
  const check = road.checks[at];
  if (check) {
    refuse(camp, check, () => walk(camp, road, at + 1));
    return;
  }
  road.prepare?.(camp);
  if (road.request) road.request(camp);
  else enterMap(camp.mapid, road.back);
  road.entered?.(camp);
}

function refuse(camp: CampTemp, { tip, ask, otherwise }: EntryCheck, goOn: () => void): void {
  if (tip) showTip(...tip(camp));
  if (ask) Alert.show(Language.getString(...ask(camp)), { confirm: goOn });
  otherwise?.(camp);
}
