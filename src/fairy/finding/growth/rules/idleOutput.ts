import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { type GoodsAmount, multiplyGoods, parseGoodsList } from "@/core/goods/goodsList";
import { HOUR_SECONDS } from "@/core/time/units";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { clamp } from "@/engine/math";
import { FairyTrack } from "../../protocol";
import { BIG_COSM } from "../protocol";

/** The big microcosm's idle output: the seconds before it can be taken, and those after which it stops growing. */
export function outputLimits(): { least: number; most: number } {
  const { p2 = 0, p3 = 0 } = rowOf(FairyTrack.BigMicroCosm, BIG_COSM) ?? {};
  return { least: Number(p2) * HOUR_SECONDS, most: Number(p3) * HOUR_SECONDS };
}

/** The seconds for which output has accrued since it was last taken. */
export const accruedSeconds = (start: number, now: number): number =>
  start > 0 ? clamp(now - start, 0, outputLimits().most) : 0;

export const canTakeOutput = (start: number, now: number): boolean =>
  start > 0 && accruedSeconds(start, now) >= outputLimits().least;

/** What a microcosm of this step yields in an hour. */
export const outputPerHour = (step: number): GoodsAmount[] =>
  multiplyGoods(parseGoodsList(String(rowOf(FairyTrack.BigMicroCosm, BIG_COSM)?.p6 ?? "")), step);

/** What one of this step has yielded since it was last taken. */
export const outputOf = (step: number, start: number, now: number): GoodsAmount[] =>
  outputPerHour(step)
    .map(({ tid, count }) => ({
      tid,
      count: piecesBetween(start, start + accruedSeconds(start, now), count, HOUR_SECONDS),
    }))
    .filter(({ count }) => count > 0);
