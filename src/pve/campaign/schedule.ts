import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import { DAY_SECONDS } from "@/core/time/units";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The monster god's two rounds, and the palace boss's two windows. */
    DEMON_GODS_TIME: number[][];
    PALACE_BOSS_OPEN_TIME: number[][];
  }
}
ConfigManager.instance.define("DEMON_GODS_TIME", asNumberRows);
ConfigManager.instance.define("PALACE_BOSS_OPEN_TIME", asNumberRows);

/** In seconds of the day. The end is not part of it. */
export interface DailyWindow {
  start: number;
  end: number;
}

/** The configuration gives each window as its start and its length. */
export function dailyWindows(name: "DEMON_GODS_TIME" | "PALACE_BOSS_OPEN_TIME"): DailyWindow[] {
  return windowsOf(ConfigManager.instance.getDataByName(name));
}

export function windowsOf(pairs: readonly number[][] = []): DailyWindow[] {
  return pairs.flatMap(([start = 0, length]) => (length ? [{ start, end: start + length }] : []));
}

export function isWithin(windows: readonly DailyWindow[], second: number): boolean {
  return windows.some(({ start, end }) => start <= second && second < end);
}

/** When a window next opens or closes, counted from today's midnight. */
export function nextBoundary(windows: readonly DailyWindow[], second: number): number | undefined {
  const [first] = windows;
  const today = windows.flatMap(({ start, end }) => [start, end]).find((boundary) => boundary > second);
  return today ?? (first && first.start + DAY_SECONDS);
}

/** Which of two rounds to show: the running or coming one, or the other once that is over. */
export function roundToShow(rounds: readonly DailyWindow[], second: number, isOver: boolean): number | undefined {
  const [first, last = first] = rounds;
  if (!first || !last) return undefined;
  if (second < first.end || second > last.end) return isOver ? 1 : 0;
  return second >= last.start && isOver ? 0 : 1;
}
