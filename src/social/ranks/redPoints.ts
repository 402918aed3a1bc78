import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SwitchId } from "@/core/switches/SwitchId";
import { crossRankTabs, type RankTab, rankTabs } from "./rankScreen";
import { gloriousDeeds } from "./rules";

export const RANK_EVENTS: readonly EventName[] = [
  "RANK_WORSHIP_UPDATE",
  "RANK_GLORIOUS_INFO",
  "RANK_GLORIOUS_LIST",
  "RANK_UPDATE_DATA",
];

const checkGloriousRPByType = (type: string | number) =>
  gloriousDeeds(String(type)).some(({ val }) => App.rank.getGloriousCanGet(type, val));

/** Whether a list of the rank screen has a first place to worship, or a deed to claim. */
export const hasRankTask = (type: string): boolean =>
  !App.rank.getRankWorShipStatus(type) || checkGloriousRPByType(type);

/** Whether a list that has come has such a task. */
export function waits({ rankType }: RankTab): boolean {
  const record = App.rank.getData(rankType);
  const isEmpty = record?.list.length === 0 && Boolean(App.rank.reqDict[rankType]);
  return record !== undefined && !isEmpty && hasRankTask(rankType);
}

/** The same for the lists of all servers, once they have been looked at. */
export const hasCrossRankTask = (): boolean => crossRankTabs().some(waits);

export const rankChecks = {
  checkGloriousRPByType,
  checkRankZanRP: whileOpen(SwitchId.RankLists, () => rankTabs().some(waits)),
  /** Whether the reward of a list's last period waits to be claimed. */
  getRankRewardRP: (type: string | number) => App.rank.getIsNeedOpen(type),
};
