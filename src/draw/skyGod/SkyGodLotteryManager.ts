import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { DrawOffer } from "@/draw/shared/prices";
import { CostKind } from "@/draw/shared/protocol";
import { SkyGodActivity } from "./protocol";
import { skyGodCost } from "./rules";

/** The draw of the sky god (`App.skygod`), as its activities tell of it. */
export class SkyGodLotteryManager {
  static get instance(): SkyGodLotteryManager {
    return singleton(SkyGodLotteryManager);
  }

  get mainFunny(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(SkyGodActivity.Draw);
  }

  get rankFunny(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(SkyGodActivity.Rank);
  }

  /** Which of its editions runs. */
  getCurStep(): number {
    return Number(this.mainFunny?.p1 ?? 1) || 1;
  }

  get getCost(): string {
    return this.mainFunny?.p4 ?? "";
  }

  /** The great prize that the player has chosen; 0 for none. */
  getCurUpIndex(): number {
    return this.mainFunny?.actData.p1 ?? 0;
  }

  /** Draws left until it comes for certain. */
  getLastCount(): number {
    return this.mainFunny?.actData.p2 ?? 0;
  }

  offer(draws: number): DrawOffer | undefined {
    const cost = skyGodCost(this.getCost, draws);
    return cost && { draws, kind: CostKind.First, cost, affordable: App.goods.getCountByTId(cost.id) >= cost.count };
  }
}
