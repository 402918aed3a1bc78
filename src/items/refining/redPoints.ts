import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { LOTTERY_CLICK_FLAG, REFINING_SWITCH } from "./protocol";
import { lotteryTerms } from "./rules";

export const REFINING_EVENTS: readonly EventName[] = [
  "REFINING_UPDATE",
  "REFINING_BAG_UPDATE",
  "GOODS_UPDATE",
  "CLICKFLAG",
];

/** Whether a full gauge still asks for a tap. With an active role aura it does so even after it has been seen. */
export const isUnseen = (clickFlag: number): boolean => !App.funny.checkHasClick(clickFlag) || App.ra.checkAct();

const checkCanAddItem = () => App.refin.freeIndexes.length > 0;
const checkCanGetReward = () => App.refin.hasFinished();
const canDraw = () => (App.refin.info.pro ?? 0) >= lotteryTerms().cost && isUnseen(LOTTERY_CLICK_FLAG);

export const refiningDot = dotWhile(
  () => isopen(REFINING_SWITCH, false),
  dotOfChecks([checkCanGetReward, () => App.refin.hasMaterials() && checkCanAddItem(), canDraw], REFINING_EVENTS),
);

export const refiningChecks = {
  checkCanAddItem,
  checkCanGetReward,
  checkRefiningRedPoint: refiningDot.check,
};
