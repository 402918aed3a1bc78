/*
 * Turns packs and activities of six kinds into entries of one shape for the main screen's list.
 * Callers go through PushaPackDataFactory, which picks the maker for a kind; the five pack kinds
 * build on a common base that takes name and icon from the config row, while activities implement
 * the entry themselves. Nearly all fields are getters, so end times and red dots are worked out at
 * each read, and an entry need not be rebuilt when they change.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { DateUtil } from "@/core/utils/DateUtil";
import { directBuyRed } from "../direct/campPets";
import { campTypeOf, offeredCampPacks } from "../direct/campTypes";
import { PackType } from "../packs/rules";
import { PassType } from "../passes/rules";
import { hasClock, PushTime } from "./pushPacks";

/** What kind of pack an entry of the list leads to. */
export const EntryKind = { Zero: 1, Passes: 2, Push: 3, Camp: 4, UpgradeGift: 5, Activity: 6 } as const;
/**
 * The union of the values 1 to 6, taken from the constant, so a kind added there widens the type
 * as well.
 */
export type EntryKind = (typeof EntryKind)[keyof typeof EntryKind];

/** A line of the list that the main screen's button opens. */
export interface PushPackEntry {
  readonly type: EntryKind;
  readonly name: string;
  readonly icon: string;
  /** The server second at which it ends; 0 without one. */
  readonly endTime: number;
  readonly isRed: boolean;
  click(): void;
}

abstract class InnerPushPackData implements PushPackEntry {
  constructor(
    readonly type: EntryKind,
    protected readonly temp: GiftPackTemp,
  ) {}

  get name(): string {
    return this.temp.name ?? "";
  }

  get icon(): string {
    return IconManager.getTopToolsBtnIcon(this.temp.icon ?? "");
  }

  /**
   * 0 means no end time; only kinds that run out override it.
   */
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

/** The passes that start afresh. */
export const REPEATED_PASSES = [PassType.Honour, PassType.Refining];

class InnerPushPackData2 extends InnerPushPackData {
  override get isRed(): boolean {
    // some also hands over the index and the array, and calls the check without its class as this,
    // so the check may depend on nothing but its first argument.
    return REPEATED_PASSES.some(RedPointUtils.checkFLGRewardEnterRed);
  }

  /**
   * The config row gives this entry only its name and icon; which passes open is fixed by
   * REPEATED_PASSES.
   */
  override click(): void {
    SwitchHelps.openNewFLG(REPEATED_PASSES);
  }
}

class InnerPushPackData3 extends InnerPushPackData {
  override get endTime(): number {
    const { p1, tid } = this.temp;
    // A daily pack ends with the day: at server second 1000 with 600 seconds left, the end is
    // 1600. Other packs have an end only if they carry a clock.
    if (p1 === PushTime.Daily) return App.clock.serverSecond + DateUtil.getEndDaySec();
    return hasClock(this.temp) ? App.directBuy.getGoodPackageEndTime(PackType.Push, tid) : 0;
  }

  override click(): void {
    SwitchHelps.openPushPack(this.temp);
  }
}

/** One entry leads to the packs of all camps. */
class InnerPushPackData4 extends InnerPushPackData {
  override get isRed(): boolean {
    return this.campTypes.some(directBuyRed);
  }

  private get campTypes(): number[] {
    // Read afresh for the dot and for the tap, so a camp whose pack is no longer offered drops
    // out. It holds one type per offered pack, in the same order.
    return offeredCampPacks().map(campTypeOf);
  }

  override click(): void {
    SwitchHelps.openDBCamp(this.campTypes);
  }
}

/**
 * Opens like any push pack, so it inherits click, but its end is filed under the UpgradeGift type
 * and is asked for without the daily or clock test.
 */
class InnerPushPackData5 extends InnerPushPackData3 {
  override get endTime(): number {
    return App.directBuy.getGoodPackageEndTime(PackType.UpgradeGift, this.temp.tid);
  }
}

/** A pack that an activity pushes. */
class FunnyPushPackData6 implements PushPackEntry {
  readonly type = EntryKind.Activity;
  readonly isRed = false;

  constructor(private readonly data: FunnyVo) {}

  get name(): string {
    return this.data.describe;
  }

  get icon(): string {
    // A p6 of 4 gives pack_activity_4; with no bag, condition or p6 the name ends in 0.
    return IconManager.getTopToolsBtnIcon(`pack_activity_${this.condData?.p6 ?? 0}`);
  }

  get endTime(): number {
    return this.bagData ? App.fpPack.getEndTime(this.bagData) : 0;
  }

  /**
   * Only the first bag stands for the activity. The list may be empty, so everything built on this
   * allows for undefined.
   */
  private get bagData() {
    return this.data.bagList[0];
  }

  private get condData() {
    return this.bagData?.getConditionInfo();
  }

  click(): void {
    SwitchHelps.openFunnyPushPack(this.data);
  }
}

/** What each kind is made of. */
interface Sources {
  [EntryKind.Zero]: GiftPackTemp;
  [EntryKind.Passes]: GiftPackTemp;
  [EntryKind.Push]: GiftPackTemp;
  [EntryKind.Camp]: GiftPackTemp;
  [EntryKind.UpgradeGift]: GiftPackTemp;
  [EntryKind.Activity]: FunnyVo;
}

/**
 * The mapped type demands a maker for each kind, so adding one to EntryKind fails to compile until
 * Sources and this table know it.
 */
const MAKERS: { [Kind in EntryKind]: (source: Sources[Kind]) => PushPackEntry } = {
  [EntryKind.Zero]: (pack) => new InnerPushPackData1(EntryKind.Zero, pack),
  [EntryKind.Passes]: (pack) => new InnerPushPackData2(EntryKind.Passes, pack),
  [EntryKind.Push]: (pack) => new InnerPushPackData3(EntryKind.Push, pack),
  [EntryKind.Camp]: (pack) => new InnerPushPackData4(EntryKind.Camp, pack),
  [EntryKind.UpgradeGift]: (pack) => new InnerPushPackData5(EntryKind.UpgradeGift, pack),
  [EntryKind.Activity]: (activity) => new FunnyPushPackData6(activity),
};

export const PushaPackDataFactory = {
  // Kind ties the two arguments together: EntryKind.Activity accepts only a FunnyVo, and the other
  // kinds only a config row.
  createPushPack: <Kind extends EntryKind>(kind: Kind, source: Sources[Kind]): PushPackEntry => MAKERS[kind](source),
};
