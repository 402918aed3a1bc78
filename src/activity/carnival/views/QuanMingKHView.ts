/*
 * Splits the carnival's tiers by the day in their condition's `p5`. Those with a day are the
 * tasks, grouped by it; the rest form the track, whose score is the player's count of
 * `CARNIVAL_POINT`.
 */
import { App } from "@/core/App";
import { groupBy } from "@/core/utils/lists";
import { DayTasksView } from "../../dayTasks/views/DayTasksView";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { CARNIVAL_POINT } from "../rules";

/**
 * 0 means no day, so the number doubles as the filter.
 */
const dayOf = (tier: FunnyBagVo) => tier.getConditionInfo()?.p5 ?? 0;

/** The whole server's carnival. Its tasks give points, which fill the track. */
export class QuanMingKHView extends DayTasksView {
  constructor() {
    super("QuanMingKHView", "carnival_points", "carnival");
  }

  protected tasksOf({ bagList }: FunnyVo): Record<number, FunnyBagVo[]> {
    return groupBy(bagList.filter(dayOf), dayOf);
  }

  protected track({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.filter((tier) => !dayOf(tier)).toSorted(App.funny.defaultSort);
  }

  protected scoreOf(): number {
    return App.goods.getCountByTId(CARNIVAL_POINT);
  }
}
