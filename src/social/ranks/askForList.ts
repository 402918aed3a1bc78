import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { GloriousOp } from "./protocol";
import { RankMsgProxy } from "./RankMsgProxy";
import type { RankType } from "./RankType";

const LIST_LASTS_MS = 180_000;

/** Asks for a list of the rank screen and its glorious deeds, unless they are fresh or on their way. */
export function askForList(type: RankType): void {
  const { rank } = App;
  const record = rank.getData(type);
  if (record ? GApp.timer - record.rtime <= LIST_LASTS_MS : rank.reqDict[type]) return;
  if (!record) rank.reqDict[type] = 1;
  RankMsgProxy.getRankList(type);
  RankMsgProxy.sendGloriousInfo(GloriousOp.Ask, type);
}
