import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import type { RankType } from "@/social/ranks/RankType";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { FunnyVo } from "../model/FunnyVo";

/** A ranking list, and the activity that pays for its places while it runs. */
export interface Race {
  list: RankType;
  activity: FunnyVo | undefined;
}

/** Makes the entry on an activity's page lead to its race, and show who is first. */
export function followRanks(page: BaseUI<object>, entry: NewRankEnterView, { list, activity }: Race): void {
  entry.visible = activity !== undefined;
  if (!activity) return;
  const showFirst = () => entry.set({ firstPlayerInfo: App.rank.getData(list)?.list[0] });
  entry.rankFunc = () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, activity.type);
  page.addGevent(GEvent.RANK_UPDATE_DATA, showFirst);
  for (const button of [entry.parts.rankBtn, entry.parts.rankBtn1]) TweenPlugin.showBtnTween(button);
  RankMsgProxy.getRankList(list);
  showFirst();
}
