import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import type { DrawEventModel } from "./DrawEventModel";

/** Makes the entry on a draw's page lead to the players' list, or else to that of the guilds, and show who is first. */
export function followRanks(page: BaseUI<object>, entry: NewRankEnterView, model: DrawEventModel): void {
  const { list, guildList } = model.terms;
  const players = model.activityOf("rank");
  const race = players ?? model.activityOf("guildRank");
  entry.visible = race !== undefined;
  if (!race) return;
  const shown = players ? list : guildList;
  const showFirst = () => entry.set({ firstPlayerInfo: App.rank.getData(shown)?.list[0] });
  entry.rankFunc = () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, race.type);
  page.addGevent(GEvent.RANK_UPDATE_DATA, showFirst);
  RankMsgProxy.getRankList(shown);
  showFirst();
}
