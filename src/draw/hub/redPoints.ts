import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { luckChecks } from "@/draw/luck/redPoints";
import { CostKind, LuckType } from "@/draw/shared/protocol";
import { DRAW_SWITCH } from "./protocol";

export const DRAW_EVENTS: readonly EventName[] = ["LOTTERY_SKGM", "GOODS_UPDATE", "CLICKFLAG"];

const TEN = 10;

/** Whether items pay for ten draws. */
const checkLskgmCostPoint = whileOpen(DRAW_SWITCH, (type: number) => {
  const offer = App.lottery.offer(type, TEN);
  return offer?.kind === CostKind.Second && offer.affordable;
});

const checkGifts = whileOpen(
  DRAW_SWITCH,
  (type: number) => luckChecks.checkLskgmPointByType(type) || luckChecks.chrckLskgmSuperPoint(type),
);

export const goldRed = (): boolean => checkLskgmCostPoint(LuckType.Gold) || checkGifts(LuckType.Gold);

export const drawChecks = { checkLskgmCostPoint };
