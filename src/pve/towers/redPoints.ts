/*
 * Works out from the player's records, goods and power what a tower offers now: a sweep, a floor
 * within reach or a further reward to claim. The small functions take a tower and answer for the
 * present moment, and the tower views call several of them directly. The checks wrap them in
 * whileOpen with the tower's switch, and towerDot joins a tower's three checks into the dot of its
 * sub tab.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "../campaign/camps";
import { ownStrength } from "../modes/floors/ownStrength";
import { templatePower } from "../modes/floors/rules";
import { TOWER_FLOORS, TOWERS, type Tower } from "./protocol";
import { awardFloors, canRollTower, canSweepTower, freeSweeps } from "./rules";

/**
 * What should make the dots and views look again. A check that comes to read another source needs
 * its event here, or its dot goes stale.
 */
export const TOWER_EVENTS: readonly EventName[] = [
  "CHALLENGE_INFO",
  "GOODS_UPDATE",
  "TOTAL_FIGHT_CHANGE",
  "VIP_INFO_UPDATE",
];

export const campOf = ({ type }: Tower): CampTemp | undefined => App.campaign.getCampsByType(type)[0];

/** The floor to be fought next, one above the last when all are done. */
export const nextFloorOf = ({ type }: Tower): number => App.challenge.getCurRound(type) ?? 1;

/**
 * Free sweeps are clamped before the tickets are added: with 1 free, 3 used and 2 tickets this
 * gives 0 + 2 = 2. Unclamped, sweeps paid for earlier would be taken off the tickets still held.
 */
export function sweepsLeft({ type, ticket }: Tower): number {
  const free = freeSweeps(checkReachByCondType) - App.challenge.getHasSweepCount(type);
  return Math.max(0, free) + App.goods.getCountByTId(ticket);
}

export function canKnockOutNext(tower: Tower): boolean {
  const camp = campOf(tower);
  return camp !== undefined && canRollTower(camp, nextFloorOf(tower), ownStrength());
}

/** The next floor can be cleared by power alone, or is a fair fight. */
export function isWithinPower(tower: Tower): boolean {
  const camp = campOf(tower);
  const next = nextFloorOf(tower);
  if (!camp || next > TOWER_FLOORS) return false;
  return templatePower(camp, next) <= App.player.totalCap || canKnockOutNext(tower);
}

/** The lowest floor whose further reward has not been claimed. */
export function nextAward({ type }: Tower): number | undefined {
  const claimed = App.challenge.challengeInfo.awards?.[type] ?? [];
  return awardFloors(type).find((floor) => !claimed.includes(floor));
}

/**
 * A reward at floor 10 can be claimed once the next floor is 11, not while it is 10. With nothing
 * left to claim the fallback of 101 is compared, which a next floor of 101 does not exceed.
 */
const canClaim = (tower: Tower): boolean => (nextAward(tower) ?? TOWER_FLOORS + 1) < nextFloorOf(tower);

const sweepCheck = (tower: Tower) =>
  whileOpen(tower.switchId, () => canSweepTower(tower.type, nextFloorOf(tower)) && sweepsLeft(tower) > 0);
const knockOutCheck = (tower: Tower) => whileOpen(tower.switchId, () => isWithinPower(tower));
const awardCheck = (tower: Tower) => whileOpen(tower.switchId, () => canClaim(tower));

const [ride, blade, talisman] = TOWERS;

export const towerChecks = {
  checkRideCampSweepRedPoint: sweepCheck(ride),
  checkBladeCampSweepRedPoint: sweepCheck(blade),
  checkTailsmanCampSweepRedPoint: sweepCheck(talisman),
  checkRideKoRedPoint: knockOutCheck(ride),
  checkSwordAutoRed: knockOutCheck(blade),
  checkTailsmanKoRedPoint: knockOutCheck(talisman),
  // towerDot is declared further down; that works because it is read only when the check runs, not
  // while this object is built.
  checkTowerCampRedPoint: (): boolean => TOWERS.some(towerDot),
};

/**
 * Keyed by the tower's name so that towerDot and the sweep button share one check. The Record type
 * makes a tower without an entry a compile error.
 */
export const sweepChecks: Readonly<Record<Tower["name"], () => boolean>> = {
  ride: towerChecks.checkRideCampSweepRedPoint,
  blade: towerChecks.checkBladeCampSweepRedPoint,
  talisman: towerChecks.checkTailsmanCampSweepRedPoint,
};

export const towerDot = (tower: Tower): boolean =>
  sweepChecks[tower.name]() || knockOutCheck(tower)() || awardCheck(tower)();
