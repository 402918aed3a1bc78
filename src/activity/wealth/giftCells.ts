import type { DrawnPrize } from "@/draw/shared/prizes";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import type { FunnyCondVo } from "../model/protocol";
import { placeOfPrize } from "../prizes/tierCells";
import { poolShareOf } from "./rules";

interface Cell extends Pick<FunnyBagVo, "rewardList"> {
  conditionList: readonly Partial<FunnyCondVo>[];
}

/** Where a prize of the ring lies. A share of the pool says which by its luck, as goods may be worth as much. */
export function cellOfGift(cells: readonly Cell[], prize: Pick<DrawnPrize, "tid" | "count" | "luck">): number {
  const shares = cells.filter(poolShareOf);
  const goods = cells.filter((cell) => !poolShareOf(cell));
  const won = prize.luck ? shares[prize.luck - 1] : goods[placeOfPrize(goods, prize)];
  return won ? cells.indexOf(won) : -1;
}
