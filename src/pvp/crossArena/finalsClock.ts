import { App } from "@/core/App";
import { DAY_SECONDS } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import type { RoadClock } from "@/fairy/road/roadModes";
import { SeasonStatus } from "./protocol";

/** What the road says of the season: until the ladder closes, a round begins, or the finals' day is over. */
export function finalsClock(): RoadClock {
  const { status, time } = App.crossArena.crossArenaVo;
  const untilWeekEnds = DateUtil.getEndWeekSec();
  if (status === SeasonStatus.Ladder) return { caption: "arena_ends_in", seconds: untilWeekEnds - DAY_SECONDS };
  if (status === SeasonStatus.Over) return { caption: "fairyroad86", seconds: untilWeekEnds };
  const seconds = time - App.clock.serverSecond;
  return { caption: seconds > 0 ? "fairyroad84" : "fairyroad85", seconds: Math.abs(seconds) };
}
