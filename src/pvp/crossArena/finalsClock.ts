import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import type { RoadClock } from "@/fairy/road/roadModes";
import { SeasonStatus } from "./protocol";
import { supportLimit } from "./rules";

/** What the road says of the season: until the ladder closes, a round begins, or the finals' day is over. */
export function finalsClock(): RoadClock {
  const { status, time } = App.crossArena.crossArenaVo;
  const untilWeekEnds = DateUtil.getEndWeekSec();
  if (status === SeasonStatus.Ladder) return { caption: "arena_ends_in", seconds: untilWeekEnds - DAY_SECONDS };
  if (status === SeasonStatus.Over) return { caption: "fairyroad86", seconds: untilWeekEnds };
  const seconds = time - App.clock.serverSecond;
  return { caption: seconds > 0 ? "fairyroad84" : "fairyroad85", seconds: Math.abs(seconds) };
}

/** The supports that the player may still place in this round, in rich text; empty outside the finals. */
export function supportsNote(): string {
  const { status, round } = App.crossArena.crossArenaVo;
  if (status === SeasonStatus.Ladder || status === SeasonStatus.Over) return "";
  const left = App.crossArena.getVoteNum();
  return Language.getString("crossarena19", left < 0 ? Color.D : Color.x4eff28, left, supportLimit(round));
}
