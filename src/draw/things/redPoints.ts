/*
 * Decides which boxes and halls are marked with a red dot. A box needs enough coins and an opening
 * left today; a hall needs one such box, and its check is bound to the hall's switch.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { type BoxHall, BoxHalls } from "./protocol";
import { boxCost, boxesIn, openingsLeft } from "./rules";

/** Whether a box is full, and may still be opened today. */
function checkLskgmThingRPByTemp(box: GiftPackTemp): boolean {
  const { tid, count } = boxCost(box);
  return App.lottery.getHaveNumById(tid) >= count && openingsLeft(box, App.lottery.getLotteryDailyCnt(box.tid)) > 0;
}

/**
 * The boxes are looked up inside the callback, so this function itself reads no templates when the
 * checks are built.
 */
const hasFullBox = (hall: BoxHall) => whileOpen(hall.switchId, () => boxesIn(hall).some(checkLskgmThingRPByTemp));

export const thingChecks = {
  checkLskgmThingRPByTemp,
  checkLskgmThingPoint: hasFullBox(BoxHalls.draws),
};

export const hasFullMapBox = hasFullBox(BoxHalls.tasks);
