/*
 * Decides when the camps of the gods' space show a red point. Each of the two basic checks is tied
 * to its own switch through whileOpen, and the entry check joins them for a whole area.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "../campaign/camps";
import { PlaneSwitch } from "../godsPlane/protocol";
import { templatePower } from "../modes/floors/rules";
import { floorsOf, sweepFloor } from "../outputCamps/rules";

/**
 * Whoever binds these checks should listen to this whole list, as they depend on progress, power
 * and output that grows with time.
 */
export const EXPEDITION_EVENTS: readonly EventName[] = [
  "GODS_SPACE_EXPEDITION",
  "TOTAL_FIGHT_CHANGE",
  "QV_UPDATE_HOUR1",
];

const checkGodsSpaceExpeditionRed = whileOpen(PlaneSwitch.GodsSpace, (camp: CampTemp): boolean => {
  const { gsm, player } = App;
  // The floor after the last cleared one. With 10 of 10 floors cleared it is 11, which fails the
  // limit below. With 4 cleared and a sweep floor of 5 it is 5, and the player's power then
  // decides.
  const next = gsm.getCampFloor(camp) + 1;
  return (
    gsm.canFight(camp) && next <= floorsOf(camp) && next >= sweepFloor() && player.totalCap >= templatePower(camp, next)
  );
});

/** Output waits that has grown for a whole cycle. */
const checkGodsSpaceExpeditionOutputRp = whileOpen(PlaneSwitch.GodsSpaceOutput, (area: number): boolean =>
  App.gsm.isOutputDue(area),
);

export const spaceChecks = {
  checkGodsSpaceExpeditionRed,
  checkGodsSpaceExpeditionOutputRp,
  /** Anything in an area's camps. */
  checkGodsSpaceExpeditionEntryRed: (area: number): boolean =>
    checkGodsSpaceExpeditionOutputRp(area) ||
    App.gsm.campsOfArea(area).some((camp) => checkGodsSpaceExpeditionRed(camp)),
};
