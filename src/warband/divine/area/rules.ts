import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { TriggerEventTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import { inPercent } from "@/core/utils/shares";
import { slotOf } from "@/shikigami/model/rules";
import { getDexpModeByIndex, getDivineLine, getDivineStep, getDivineStype } from "../positions";
import { EXPEDITION_BOSS, FighterKind } from "../protocol";

/** Whether a companion is good enough for a mine, and of its element. */
export function suitsMine(companion: number, { p2: quality = 0, p6: element = 0 }: TriggerEventTemp): boolean {
  const row = rowOf(FighterKind.Companion, companion);
  return row !== undefined && (row.qua ?? 0) >= quality && (!element || slotOf(row) === element);
}

/** What emptying a mine at once costs. */
export const haste = ({ p3 }: TriggerEventTemp): GoodsAmount | undefined => parseGoodsList(p3)[0];

/** In per cent, by how far the band has come: 0 for a floor that it has not reached. */
export function floorProgress(area: number, floor: number, lines: number, layer: number): number {
  const ahead = getDivineStype(layer) - area || getDivineStep(layer) - floor;
  if (ahead !== 0) return ahead > 0 ? 100 : 0;
  return Math.floor(inPercent(getDivineLine(layer), lines));
}

const LONGEST_DAYS = 7;

/** The ending of the text key that tells how long ago an attack was, and its number. */
export function timeAgo(seconds: number): [ending: 1 | 2 | 3 | 4, count: number] {
  if (seconds < MINUTE_SECONDS) return [4, 0];
  if (seconds < HOUR_SECONDS) return [1, Math.floor(seconds / MINUTE_SECONDS)];
  if (seconds < DAY_SECONDS) return [2, Math.floor(seconds / HOUR_SECONDS)];
  return [3, Math.min(LONGEST_DAYS, Math.floor(seconds / DAY_SECONDS))];
}

export const isWithin = (temp: TriggerEventTemp, layer: number): boolean => (temp.index ?? Infinity) <= layer;

/** Whether a boss guards the way to the next floor. */
export const guardsWayUp = ({ type, p2, index = 0 }: TriggerEventTemp): boolean =>
  type === EXPEDITION_BOSS && Boolean(p2) && getDivineStep(index) < Number(getDexpModeByIndex(index)?.p1 ?? 0);
