import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { MINUTE_SECONDS } from "@/core/time/units";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { RankMsgProxy } from "./RankMsgProxy";
import type { RankType } from "./RankType";

/** The wars and hunts that fill a list end on a quarter of an hour. */
const QUARTER = 15 * MINUTE_SECONDS;
/** By then the server has settled them. */
const GRACE_SECONDS = 5;

const currentQuarter = () => Math.floor((App.clock.serverSecond - GRACE_SECONDS) / QUARTER);

/** Asks for a list again as its period or an event ends, for a view that stands open meanwhile. */
export function renewWithPeriod(view: BaseUI<object>, type: RankType): void {
  let quarter = currentQuarter();
  view.addGevent(GEvent.RANK_LAST_PLACES, () => RankMsgProxy.getRankList(type));
  view.addGevent(QVEvent.HEARTBEAT, () => {
    if (quarter === currentQuarter()) return;
    quarter = currentQuarter();
    RankMsgProxy.getRankList(type);
  });
}
