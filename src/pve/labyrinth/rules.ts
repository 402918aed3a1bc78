import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type CampTemp, CampType } from "../campaign/camps";
import { floorPower, raisedFloorRewards, SWEEP_PRIVILEGE } from "../modes/floors/rules";
import { YIELD_PRIVILEGE } from "../modes/floors/yields";
import { LABYRINTH_YIELD } from "./protocol";

const USUAL_THRESHOLD = 10;

/** Who may sweep the labyrinth. */
export const labyrinthSweep = (): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(SWEEP_PRIVILEGE, CampType.Maze)[0];

/** From this floor on the guards grow at the later rate. */
const labyrinthThreshold = (): number => Number(labyrinthSweep()?.p1 || USUAL_THRESHOLD);

export const labyrinthPower = (camp: CampTemp, floor: number): number => floorPower(camp, floor, labyrinthThreshold());

/** Whoever reaches it, and has the labyrinth's pet, finds half as much again. */
export const labyrinthBonus = (): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(YIELD_PRIVILEGE, LABYRINTH_YIELD)[0];

export const raisedIncome = (income: number, extra = 0): number => income + Math.floor(income / 2) + extra;

/** What a floor pays, given the rate of the pet in per mille and what the bonus makes of each amount. */
export function labyrinthRewards(
  camp: CampTemp,
  floor: number,
  petRate: number,
  withBonus: (income: number) => number,
): GoodsAmount[] {
  return raisedFloorRewards(camp, floor, petRate).map(({ tid, count }) => ({ tid, count: withBonus(count) }));
}
