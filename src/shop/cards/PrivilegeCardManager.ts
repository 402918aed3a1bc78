import { App } from "@/core/App";
import { canOrder } from "@/core/player/charging";
import { singleton } from "@/core/utils/singleton";
import { CARD_TOKEN, type CardStates, type LuckyCounts } from "./protocol";
import { type CardStep, freeDaysEnd, isFreeStep, nextCardStep, priceOfCard } from "./rules";

/** What the player has of the privilege cards. */
export class PrivilegeCardManager {
  readonly serverData: CardStates = {};
  readonly luckyData: LuckyCounts = {};

  static get instance(): PrivilegeCardManager {
    return singleton(PrivilegeCardManager);
  }

  getOpenBagStatus(type: number): boolean {
    return Boolean(this.serverData[`a${type}`]);
  }

  getActvieStatus(type: number): boolean {
    return Boolean(this.serverData[`o${type}`]);
  }

  getEveryDayStatus(type: number): boolean {
    return Boolean(this.serverData[`c${type}`]);
  }

  getCountByType(type: number): number {
    return this.serverData[`d${type}`] ?? 0;
  }

  /** The seconds left of the free days of card 1. */
  getReaminFreeTime(): number {
    const { t1 } = this.serverData;
    return t1 ? Math.max(0, freeDaysEnd(t1) - App.clock.serverSecond) : 0;
  }

  getIsUseFreeTime(): boolean {
    return Boolean(this.serverData.tcs1);
  }

  getRemainLuckyCount(): number {
    return this.luckyData.lck ?? 0;
  }

  getMonsterLuckyCount(): number {
    return this.luckyData.lck70 ?? 0;
  }

  getRemainEuropeCount(): number {
    return this.luckyData.sk106 ?? 0;
  }

  /** Whether the player has a card or could have it. Where paying is not allowed, that takes a token or a voucher. */
  isWithinReach(type: number): boolean {
    return this.getActvieStatus(type) || isFreeStep(this.nextStep(type)) || canOrder(priceOfCard(type) ?? 0);
  }

  nextStep(type: number): CardStep {
    return nextCardStep(type, this.serverData, App.goods.getCountByTId(CARD_TOKEN) > 0);
  }
}
