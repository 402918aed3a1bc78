import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { GATHER_SWITCH } from "./protocol";
import { piecesForNext } from "./rules";

/** Only the suit that is being collected has stages to claim. */
function checkGatherPointByIndex(index: number): boolean {
  const { suit } = App;
  const tid = suit.listed.find((entry) => entry.index === index)?.temp.tid;
  if (tid === undefined || tid !== suit.getCurUpgSuitTid()) return false;
  return suit.getCollectNum(tid) >= piecesForNext(suit.getActivitySuitCount(tid));
}

const checkSuitRed = whileOpen(GATHER_SWITCH, () => checkGatherPointByIndex(App.suit.getCurrentGatherSuitIndex()));

export const gatherChecks = { checkGatherPointByIndex, checkSuitRed };
export const gatherDot: RedDot = { check: checkSuitRed, events: ["SUITINFO", "GOODS_UPDATE"] };

/** From the second suit on, the role screen points out a stage to claim. */
export const gatherHint = { text: "suit_stage_ready", shown: () => App.suit.getCurrentGatherSuitIndex() > 0 };
