import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { CampType } from "../campaign/camps";
import { campPetDot } from "../camps/openCampPet";
import { PlaneSwitch } from "../godsPlane/protocol";
import { SWEEP_PRIVILEGE } from "../modes/floors/rules";
import { LABYRINTH_PET, LABYRINTH_TICKET } from "./protocol";
import { labyrinthPower } from "./rules";

export const LABYRINTH_EVENTS: readonly EventName[] = [
  "MINOTAOS_MAZE_UPDATE",
  "TOTAL_FIGHT_CHANGE",
  "VIP_INFO_UPDATE",
  ...HELD_COUNT_EVENTS,
];

/** The next floor is within the player's power, and this visit is free or its ticket held. */
const checkMinoTaosMazeChlgRp = whileOpen(PlaneSwitch.Labyrinth, () => {
  const [camp] = App.campaign.getCampsByType(CampType.Maze);
  if (!camp || App.player.totalCap < Number(camp.sp3 ?? 0)) return false;
  const { l_: floor, returns } = App.godsplane.mazeInfo;
  const top = App.campaign.getMinoTaosMazeMaxFloor();
  const isPaid = floor === 0 || returns || App.goods.getCountByTId(camp.ticket ?? 0) > 0;
  return isPaid && (top === 0 || floor < top) && App.player.totalCap >= labyrinthPower(camp, floor + 1);
});

const maySweep = (): boolean => PrivilegeHelp.isReachByMasTypeAndSonType(SWEEP_PRIVILEGE, CampType.Maze);

/** There are floors that can be had again without a fight. */
const checkMinoTaosMazeSweepRp = whileOpen(PlaneSwitch.Labyrinth, () => {
  const { l_: floor, hl_: best } = App.godsplane.mazeInfo;
  return floor < best && maySweep();
});

/** This climb has come as far as it can, and a ticket would pay for sweeping its floors once more. */
const checkMinoTaosMazeResetRp = whileOpen(PlaneSwitch.Labyrinth, () => {
  const { l_: floor, hl_: best } = App.godsplane.mazeInfo;
  const hasTicket = App.goods.getCountByTId(LABYRINTH_TICKET) > 0;
  return floor > 0 && floor >= best && hasTicket && maySweep() && !checkMinoTaosMazeChlgRp();
});

export const labyrinthChecks = {
  checkMinoTaosMazeChlgRp,
  checkMinoTaosMazeSweepRp,
  checkMinoTaosMazeResetRp,
  checkMinoTaosMazeRp: (): boolean =>
    checkMinoTaosMazeChlgRp() || checkMinoTaosMazeSweepRp() || checkMinoTaosMazeResetRp(),
};

export const labyrinthPetDot = campPetDot(LABYRINTH_PET);

/** The dot of every way to the labyrinth. */
export const labyrinthDot = anyDot(
  { check: labyrinthChecks.checkMinoTaosMazeRp, events: LABYRINTH_EVENTS },
  labyrinthPetDot,
);
