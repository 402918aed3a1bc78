import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { isopen } from "@/core/switches/switchTests";
import { Seat, seatSwitch } from "../palace";
import { THRONE_TOKEN, THRONE_VIP } from "./rules";

export const SEAT_EVENTS: readonly EventName[] = [
  "LINGXIAO_MASTER_UPDATE",
  "GOODPACKAGE_UPDATE",
  "GOODS_UPDATE",
  "VIP_INFO_UPDATE",
];

const isSeatOpen = (seat: number): boolean => isopen(seatSwitch(seat), false);

/** Whether the gift for everybody waits. */
const checkWholdPeopleReward = (seat: number): boolean =>
  isSeatOpen(seat) && App.lx.showReadyByType(seat) && !App.lx.getReadyReward1(seat);

/** Whether somebody holds the seat in peace, and the player has yet to bow to them today. */
export function canWorship(seat: number): boolean {
  const { lx } = App;
  return lx.getMasterInfoByType(seat)?.my !== undefined && !lx.masterOpenedByType(seat) && !lx.worshipedByType(seat);
}

/** Whether the player may try for the throne at all. */
export function mayChallengeEmperor(): boolean {
  const throne = App.lx.getMasterInfoByType(Seat.Emperor);
  if (!throne?.my || throne.uid === App.playerVo.uid) return false;
  return !App.lx.masterOpenedByType(Seat.Emperor) && App.vip.svipGrade >= THRONE_VIP;
}

const checkLxKillGodRP = (_seat = Seat.Emperor): boolean =>
  mayChallengeEmperor() && App.lx.masterChallengeByType(Seat.Emperor) && App.goods.getCountByTId(THRONE_TOKEN) > 0;

/** Whether there is something to do about a seat: a gift, a bow or a challenge. */
function checkMasterFightRP(seat: number): boolean {
  const { lx } = App;
  if (!isSeatOpen(seat)) return false;
  if (lx.showReadyByType(seat)) return checkWholdPeopleReward(seat);
  if (canWorship(seat)) return true;
  return seat === Seat.Emperor ? checkLxKillGodRP() : lx.masterOpenedByType(seat) && lx.getCountByType(seat) > 0;
}

export const seatChecks = {
  checkWholdPeopleReward,
  checkLxKillGodRP,
  checkMasterFightRP,
  lingxiaoMaterType: checkMasterFightRP,
};
