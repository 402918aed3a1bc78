import { App } from "@/core/App";
import type { LuckTemplate } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import { isClaimable } from "@/guide/task/TaskRecord";
import { drawReductionSlot } from "./drawSlots";
import { type DrawCostTable, type DrawOffer, drawOffer, parseCosts } from "./prices";
import { drawScores } from "./prizes";
import { type DrawResult, DrawTask, type DrawTypeInfo, type LampDrawInfo, LuckType, type PrizeInfo } from "./protocol";

/** Until the server tells. */
const darkLamps = (): LampDrawInfo => ({ l: 1, m: 1, r: {}, rmb: 0 });

/** The player's draws (`App.lottery`). */
export class LotteryManager {
  readonly skgmInfo: Partial<Record<number, DrawTypeInfo>> = {};
  /** By the kind of lottery; `curLotteryType` is the one on show. */
  readonly prizeInfo: Partial<Record<number, PrizeInfo>> = {};
  curLotteryType = 1;
  fireLampInfo = darkLamps();
  weaponsoulInfo = darkLamps();
  /** Today's openings of the boxes that draw coins fill. */
  readonly dailyCounts: Record<number, number> = {};
  /** The goods chosen for the box that is being opened. The pop that asks for them empties it. */
  selectedArr: number[] = [];
  /** The player wants prizes without the show before them. */
  skipsShow = false;
  /** Results that wait for their page. */
  private readonly waiting: DrawResult[] = [];
  private lastResult = 0;

  static get instance(): LotteryManager {
    return singleton(LotteryManager);
  }

  /** All draws that the player has made of a luck type. */
  getTotalTimes(type: number): number {
    return this.skgmInfo[type]?.total ?? 0;
  }

  goodsCost({ cost2 }: LuckTemplate): DrawCostTable {
    return parseCosts(cost2);
  }

  coinCost({ cost1 }: LuckTemplate): DrawCostTable {
    return parseCosts(cost1);
  }

  /** The price that the player would pay now; nothing if so many draws are not offered. */
  offer(type: number, draws: number): DrawOffer | undefined {
    const row = TemplateManager.getLuckTemplete(type);
    const countOf = (tid: number) => App.goods.getSpendableCount(tid);
    return row && drawOffer(row, draws, countOf, drawReductionSlot.get()?.(type));
  }

  /** The amount held of a draw coin. */
  getHaveNumById(id: number): number {
    return App.goods.getCountByTId(id);
  }

  getPrizeInfo(kind: number): PrizeInfo {
    return this.prizeInfo[kind] ?? {};
  }

  getLotteryDailyCnt(boxId: number): number {
    return this.dailyCounts[boxId] ?? 0;
  }

  // Boxes may ask for these.

  getDrawScore(): number {
    return drawScores(this.skgmInfo[LuckType.Gold]).draws;
  }

  getUnLucklyScore(): number {
    return drawScores(this.skgmInfo[LuckType.Gold]).unlucky;
  }

  getLuckyScore(): number {
    return drawScores(this.skgmInfo[LuckType.Gold]).lucky;
  }

  /** Whether the draws have fulfilled a task, so that the player had better leave the cards for its reward. */
  isCloseCardFrane(): boolean {
    return App.task.getUnfinishedTasks().some((task) => task.tem?.type === DrawTask.Total && isClaimable(task));
  }

  // Results

  get waitingTypes(): number[] {
    return this.waiting.map(({ t }) => t);
  }

  /** Answers whether it is news: after a reconnection the server repeats what it does not know to be shown. */
  addResult(result: DrawResult): boolean {
    if (result.n <= this.lastResult) return false;
    this.lastResult = result.n;
    this.waiting.push(result);
    return true;
  }

  /** Hands the oldest waiting result of a luck type to the page that will show it. */
  takeResult(type: number): DrawResult | undefined {
    const index = this.waiting.findIndex(({ t }) => t === type);
    return index < 0 ? undefined : this.waiting.splice(index, 1)[0];
  }
}
