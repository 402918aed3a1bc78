import { ConfigManager } from "@/core/config/ConfigManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { serverClock } from "@/core/time/ServerClock";
import { singleton } from "@/core/utils/singleton";
import { noRevenge } from "@/pvp/shared/revenge/rules";
import { type EscortBox, type EscortCount, OWN_BOX, type YaoChiInfo, type YaoChiNumInfo } from "./protocol";
import { escortOffer, lookPrice } from "./rules";

/** The jade pool, across which boxes are escorted (`App.yaochi`). */
export class YaoChiManager {
  /** The quality of the name frame, by star. */
  readonly starQuaDict: Readonly<Record<number, number>> = { 1: 4, 2: 5, 3: 6, 4: 7 };
  readonly yaochiInfo: YaoChiInfo = {
    csb: {},
    ei: null,
    rk: {},
    unread: false,
    news: [],
    revenge: noRevenge(),
    looked: 0,
    bought: 0,
    called: 0,
    score: 0,
    stages: 0,
  };
  readonly yaochiNumInfo: YaoChiNumInfo = {};

  private cancelArrival: (() => void) | undefined;

  static get instance(): YaoChiManager {
    return singleton(YaoChiManager);
  }

  getCurrMyBoxInfo(): EscortBox | null {
    return this.yaochiInfo.csb[OWN_BOX] ?? null;
  }

  getCountCfg(): number[] | undefined {
    return ConfigManager.instance.getDataByName("JADE_POOL_DAY_COUNT");
  }

  getTimeAndCostCfg(): number[][] | undefined {
    return ConfigManager.instance.getDataByName("JADE_POOL_TIME_BY_QUALITY");
  }

  /** What is left today. */
  countOf(kind: (typeof EscortCount)[keyof typeof EscortCount]): number {
    return this.yaochiNumInfo[kind]?.count ?? 0;
  }

  /** The jade for other people's boxes; nothing when no change is left today. */
  getHusongRefreshPrice(): number | undefined {
    return lookPrice(this.yaochiInfo);
  }

  /** What has been bought today, what can be, and the price of one; empty when no more is sold. */
  getHusongBuyConf(): number[] {
    const offer = escortOffer(this.yaochiInfo);
    return offer ? [offer.bought, offer.most, offer.price] : [];
  }

  /** Tells when the player's box arrives, in place of what was to be told of an earlier one. */
  checkBoxPoint(): void {
    this.cancelArrival?.();
    const { et = 0, bq } = this.getCurrMyBoxInfo() ?? {};
    const seconds = et - serverClock.serverSecond;
    if (bq || seconds <= 0) return;
    const tell = () => DispatcherManager.dispatch(GEvent.YAOCHI_BOX_POINT);
    this.cancelArrival = ClockManager.setTimeout(tell, this, seconds * 1000);
  }
}
