import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { DAY_SECONDS } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { RankType } from "@/social/ranks/RankType";
import { HALLS, Hall } from "./protocol";
import { isHeld, isSeatShut, seatCounts } from "./rules";

export const HALL_EVENTS = [
  "FENGSHEN_LIST",
  "FENGSHEN_INFO",
  "ZHANSHEN_INFO",
  "RANK_LAST_PLACES",
  // On Mondays the single seats open by the clock.
  "QV_UPDATE_HOUR1",
] as const;

export const weekSecond = (): number => 7 * DAY_SECONDS - DateUtil.getEndWeekSec();

/** Whether a vacant seat of the position would be a step up. */
export function isSeatFree(hall: Hall, position: number): boolean {
  const own = App.zhanshen.state.places[hall];
  return (
    (own === 0 || position < own) &&
    App.zhanshen.getIndexChallengeList(position, hall).some((seat) => !isHeld(seat)) &&
    !isSeatShut(hall, position, weekSecond())
  );
}

export const hasIncome = (hall: Hall): boolean => Object.keys(App.zhanshen.state.records[hall].item).length > 0;

/** Whether the seat has paid since the server last told what it has gathered. */
function isPaymentDue(hall: Hall): boolean {
  const { next } = App.zhanshen.state.records[hall];
  return next > 0 && next <= App.clock.serverSecond;
}

/** Whether the page of a hall has something for the player. The list of places is on that of all servers. */
export const hallCalls = (hall: Hall): boolean =>
  hasIncome(hall) ||
  isPaymentDue(hall) ||
  seatCounts().some((_, index) => isSeatFree(hall, index + 1)) ||
  (hall === Hall.Cross && App.rank.getIsNeedOpen(RankType.FENGSHEN_RANK));

export const hallChecks = {
  checkFengshenRP: whileOpen(MODE_SWITCHES[RoadMode.WarGodHall], () => HALLS.some(hallCalls)),
};
