import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "../campaign/camps";
import { PlaneSwitch } from "../godsPlane/protocol";
import { templatePower } from "../modes/floors/rules";
import { CampState, campsOfArea, cycleOf, floorsOf, sweepFloor } from "./rules";

export const EXPEDITION_EVENTS: readonly EventName[] = [
  "GODS_SPACE_EXPEDITION",
  "TOTAL_FIGHT_CHANGE",
  "QV_UPDATE_HOUR1",
];

const checkGodsSpaceExpeditionRed = whileOpen(
  PlaneSwitch.GodsSpace,
  (camp: CampTemp, before: CampTemp | undefined): boolean => {
    const { gsm, player } = App;
    const next = gsm.getCampFloor(camp) + 1;
    return (
      gsm.getCampFinishState(camp, before) === CampState.Open &&
      gsm.getChallengeCount(camp) > 0 &&
      next <= floorsOf(camp) &&
      next >= sweepFloor() &&
      player.totalCap >= templatePower(camp, next)
    );
  },
);

/** Output waits that has grown for a whole cycle. */
const checkGodsSpaceExpeditionOutputRp = whileOpen(PlaneSwitch.GodsSpaceOutput, (area: number): boolean =>
  campsOfArea(area).some(
    (camp) => App.gsm.isCleared(camp) && App.clock.serverSecond >= App.gsm.getOffReceiveTime(camp.tid) + cycleOf(camp),
  ),
);

export const spaceChecks = {
  checkGodsSpaceExpeditionRed,
  checkGodsSpaceExpeditionOutputRp,
  /** Anything in an area's camps. */
  checkGodsSpaceExpeditionEntryRed: (area: number): boolean =>
    checkGodsSpaceExpeditionOutputRp(area) ||
    campsOfArea(area).some((camp, index, camps) => checkGodsSpaceExpeditionRed(camp, camps[index - 1])),
};
