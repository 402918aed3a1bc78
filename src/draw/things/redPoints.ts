import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { DRAW_SWITCH } from "../hub/protocol";
import { THING_BOX_TYPE } from "./protocol";
import { boxCost, openingsLeft } from "./rules";

/** Whether a box is full, and may still be opened today. */
function checkLskgmThingRPByTemp(box: GiftPackTemp): boolean {
  const { tid, count } = boxCost(box);
  return App.lottery.getHaveNumById(tid) >= count && openingsLeft(box, App.lottery.getLotteryDailyCnt(box.tid)) > 0;
}

export const thingChecks = {
  checkLskgmThingRPByTemp,
  checkLskgmThingPoint: whileOpen(DRAW_SWITCH, () =>
    IndulgenceGiftCate.instance.getMasTypeTempByMas(THING_BOX_TYPE).some(checkLskgmThingRPByTemp),
  ),
};
