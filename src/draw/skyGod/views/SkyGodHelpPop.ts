import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { ListedPool } from "@/draw/shared/views/LotterSkgmHelpItem";
import { LotterySkgmHelpPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { skyGodPools, winnableGoods } from "../rules";

/** What the sky god gives in this edition, as far as the player can win it. */
export class SkyGodHelpPop extends LotterySkgmHelpPop {
  constructor() {
    super("SkyGodHelpPop");
  }

  protected override pools(): readonly ListedPool[] {
    const step = App.skygod.getCurStep();
    return skyGodPools(step).map((pool) => ({ ...pool, goods: winnableGoods(pool, step, checkReachByCondType) }));
  }
}
