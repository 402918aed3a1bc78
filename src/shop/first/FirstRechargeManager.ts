import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { type DrawInfo, type FirstChargeInfo, FirstChargePacks, FirstChargeSwitch } from "./protocol";
import { treasureDay } from "./rules";

/** The first recharge: what it has brought so far, and how often it has been offered. */
export class FirstRechargeManager {
  readonly info: DrawInfo = {};
  readonly firstChargeInfo: FirstChargeInfo = {};
  /** The tiers of the gift packs. */
  readonly chargeArr: readonly number[] = [
    ...new Set(IndulgenceGiftCate.instance.getMasTypeTempByMas(FirstChargePacks.Tiers).map(({ sontype }) => sontype)),
  ];
  /** 1 once the offer has come up since the start. */
  fcPopCount = 0;

  static get instance(): FirstRechargeManager {
    return singleton(FirstRechargeManager);
  }

  /** Not 0 once the player has paid. */
  get firstChargeMoney(): number {
    return isopen(FirstChargeSwitch.Packs, false) ? App.playerVo.charge : (this.firstChargeInfo.level ?? 0);
  }

  /** When the gift of the older offer was taken, or 0. */
  get firstChargeDay(): number {
    return Math.max(0, this.firstChargeInfo.act_time ?? 0);
  }

  /** Whether a draw waits for the player. */
  get canDraw(): boolean {
    return (this.info.cs ?? 0) > 0 && (this.info.as ?? 0) <= 0;
  }

  getTreasureShowTime(treasure: number): number {
    return this.firstChargeInfo[`time_${treasure}`] ?? 0;
  }

  getTreasureCurDay(treasure: number): number {
    return treasureDay(this.getTreasureShowTime(treasure));
  }
}
