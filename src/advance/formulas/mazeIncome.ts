import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { isopen } from "@/core/switches/switchTests";
import { LABYRINTH_PET } from "@/pve/labyrinth/protocol";
import { labyrinthBonus, raisedIncome } from "@/pve/labyrinth/rules";
import { ClaimStatus } from "@/shop/packs/rules";

const PACK_SWITCH = 255;

/** The income of the maze, half as much again with its privilege. Where the maze's pack is sold, it must be owned. */
export function getMinoTaozMazeIncome(income: number, extra = 0): number {
  const pack = App.directBuy.getCampDBTemp(LABYRINTH_PET);
  const owned =
    pack !== undefined && App.directBuy.getGoodPackageGetStatus(pack.mastype, pack.tid) === ClaimStatus.Claimed;
  if (!owned && isopen(PACK_SWITCH, false) && App.platform.isOpenChange) return income;

  const row = labyrinthBonus();
  const reached = row && checkReachByCondType(row.condictionType ?? 0, row.condictionValue ?? 0, row);
  return reached ? raisedIncome(income, extra) : income;
}
