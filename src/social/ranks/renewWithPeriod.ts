import { GEvent } from "@/core/events/GEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { RankMsgProxy } from "./RankMsgProxy";
import type { RankType } from "./RankType";

/** Asks for a list again as its period ends, for a view that stands open meanwhile. */
export function renewWithPeriod(view: BaseUI<object>, type: RankType): void {
  view.addGevent(GEvent.RANK_LAST_PLACES, () => RankMsgProxy.getRankList(type));
}
