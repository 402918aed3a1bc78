import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { DateUtil } from "@/core/utils/DateUtil";
import { campTypeOf, offeredCampPacks } from "../direct/campTypes";
import { PackType } from "../packs/rules";
import { PushTime } from "./pushPacks";

/** What kind of pack an entry of the list leads to. */
export const EntryKind = { Zero: 1, Push: 3, Camp: 4, UpgradeGift: 5 } as const;
export type EntryKind = (typeof EntryKind)[keyof typeof EntryKind];

/** A pack in the list that the main screen's button opens. */
export abstract class InnerPushPackData {
  constructor(
    readonly type: EntryKind,
    readonly temp: GiftPackTemp,
  ) {}

  get icon(): string {
    return IconManager.getTopToolsBtnIcon(this.temp.icon ?? "");
  }

  /** The server second at which it ends; 0 without one. */
  get endTime(): number {
    return 0;
  }

  get isRed(): boolean {
    return false;
  }

  abstract click(): void;
}

class InnerPushPackData1 extends InnerPushPackData {
  override get isRed(): boolean {
    return RedPointUtils.checkZeroBuyRed(this.temp.sontype);
  }

  override click(): void {
    SwitchHelps.openZeroPack(this.temp.sontype);
  }
}

class InnerPushPackData3 extends InnerPushPackData {
  override get endTime(): number {
    const { p1, tid } = this.temp;
    if (p1 === PushTime.Daily) return App.clock.serverSecond + DateUtil.getEndDaySec();
    return p1 === PushTime.Timed ? App.directBuy.getGoodPackageEndTime(PackType.Push, tid) : 0;
  }

  override click(): void {
    SwitchHelps.openPushPack(this.temp);
  }
}

/** One entry leads to the packs of all camps. */
class InnerPushPackData4 extends InnerPushPackData {
  override get isRed(): boolean {
    return this.campTypes.some(RedPointUtils.directBuyRed);
  }

  private get campTypes(): number[] {
    return offeredCampPacks().map(campTypeOf);
  }

  override click(): void {
    SwitchHelps.openDBCamp(this.campTypes);
  }
}

class InnerPushPackData5 extends InnerPushPackData3 {
  override get endTime(): number {
    return App.directBuy.getGoodPackageEndTime(PackType.UpgradeGift, this.temp.tid);
  }
}

const CLASSES = {
  [EntryKind.Zero]: InnerPushPackData1,
  [EntryKind.Push]: InnerPushPackData3,
  [EntryKind.Camp]: InnerPushPackData4,
  [EntryKind.UpgradeGift]: InnerPushPackData5,
};

export const PushaPackDataFactory = {
  createPushPack: (kind: EntryKind, pack: GiftPackTemp): InnerPushPackData => new CLASSES[kind](kind, pack),
};
