import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { luckChecks } from "@/draw/luck/redPoints";
import { Seat, seatSwitch } from "../palace";
import { PALACE_LUCK } from "./protocol";

export const DRAW_EVENTS: readonly EventName[] = ["LOTTERY_SKGM", "GOODS_UPDATE", "LING_XIAO_DRAW"];

const checkPalaceStages = (): boolean => luckChecks.checkLskgmPointByType(PALACE_LUCK);

/** Whether the player holds the tokens of a draw, or has made so many that a reward waits. */
const lingxiaoDrawRedPoint = whileOpen(
  seatSwitch(Seat.Emperor),
  () => (App.lottery.offer(PALACE_LUCK, 1)?.affordable ?? false) || checkPalaceStages(),
);

export const palaceDrawChecks = { checkPalaceStages, lingxiaoDrawRedPoint, checkLingxiaoDrawRP: lingxiaoDrawRedPoint };
