import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { BagType } from "@/core/goods/BagType";
import { withoutBestSpares } from "@/core/goods/bestSpares";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { isOfferedForSmelting } from "./rules";

/** The equipment offered for smelting, in the order of the bag. */
export function getCanSmeltingEquip(): GoodsInfo[] {
  const rebirth = App.player.revolveLifeInfo.grade;
  const isNovice = !App.playerVo.task_100230;
  const candidates = App.goods
    .getGoodsListByBagType(BagType.Equipment)
    .filter(({ templateInfo }) => templateInfo && isOfferedForSmelting(templateInfo, rebirth, isNovice));
  const worn = App.goods.getRoleWearEquip();
  // The best may be one for a later level, and then the best for now is kept as well.
  return withoutBestSpares(candidates, (part) => worn[part]).filter((piece) => !App.goods.isWorthWearing(piece));
}

export function smeltPieces(pieces: readonly GoodsInfo[]): void {
  if (pieces.length > 0) GoodsMsgProxy.sendSmeltingEquip(pieces.map(({ id, count }) => ({ [id]: count })));
}

/** Smelts all that is offered, and answers how many pieces that was. With `prompt`, the player hears when that is nothing, or too little to make room. */
export function goSmelting(prompt = false): number {
  const pieces = getCanSmeltingEquip();
  if (prompt && App.player.emptyEquipBagSize + pieces.length <= StaticData.CHECK_BAG_SIZE) {
    Alert.show(Language.getString("smelting55"), { confirm: () => SwitchHelps.openSmeltingPop() });
  }
  if (prompt && pieces.length === 0) showTip("smelting7");
  smeltPieces(pieces);
  return pieces.length;
}
