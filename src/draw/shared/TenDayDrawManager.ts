import { App } from "@/core/App";
import type { LuckTemplate } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import { type DrawCostTable, parseCosts } from "./prices";
import { drawsLeft } from "./prizes";
import { LuckType } from "./protocol";

const BIG_REWARD = 702;

/** How many draws a configuration value promises a big reward for; 0 when it is missing. */
export const promisedDraws = (name: string): number => Number(TemplateManager.getConfigText(name)) || 0;

/** The draw of ten days (`App.td`). */
export class TenDayDrawManager {
  static get instance(): TenDayDrawManager {
    return singleton(TenDayDrawManager);
  }

  /** Draws left until the big reward is certain. */
  getLastCount(): number {
    return drawsLeft(App.lottery.skgmInfo[LuckType.TenDay], promisedDraws("TEN_DAY_BAODI"), [BIG_REWARD]);
  }

  /** It pays with an item at its first price. */
  goodsCost({ cost1 }: LuckTemplate): DrawCostTable {
    return parseCosts(cost1);
  }
}
