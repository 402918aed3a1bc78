import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { isopen } from "@/core/switches/switchTests";
import { ClaimStatus } from "@/shop/packs/rules";

const MAZE_CAMP = 7;
const PACK_SWITCH = 255;
const PRIVILEGE = { masType: 32, sonType: 19 };

/** The income of the maze, half as much again with its privilege. Where the maze's pack is sold, it must be owned. */
export function getMinoTaozMazeIncome(income: number, extra = 0): number {
  const pack = App.directBuy.getCampDBTemp(MAZE_CAMP);
  const owned =
    pack !== undefined && App.directBuy.getGoodPackageGetStatus(pack.mastype, pack.tid) === ClaimStatus.Claimed;
  if (!owned && isopen(PACK_SWITCH, false) && App.platform.isOpenChange) return income;

  const [row] = PrivilegeTempCate.instance.getTempByMasAndSonType(PRIVILEGE.masType, PRIVILEGE.sonType);
  const reached = row && checkReachByCondType(row.condictionType ?? 0, row.condictionValue ?? 0, row);
  return reached ? income + Math.floor(income / 2) + extra : income;
}
