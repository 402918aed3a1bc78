import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { Seat, seatSwitch } from "../palace";
import { PALACE_LUCK } from "./protocol";

export const DRAW_EVENTS: readonly EventName[] = ["LOTTERY_SKGM", "GOODS_UPDATE", "LING_XIAO_DRAW"];

/** Whether the player holds the tokens of a draw. */
const lingxiaoDrawRedPoint = whileOpen(
  seatSwitch(Seat.Emperor),
  () => App.lottery.offer(PALACE_LUCK, 1)?.affordable ?? false,
);

export const palaceDrawChecks = { lingxiaoDrawRedPoint, checkLingxiaoDrawRP: lingxiaoDrawRedPoint };
