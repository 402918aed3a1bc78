import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { boughtKey, entryKey } from "../packs/protocol";
import type { ZeroPackEntry, ZeroPackInfo } from "./protocol";
import { ZERO_PACKS, ZERO_PACKS_SEEN } from "./rules";

/** The packs whose price comes back after some days. A series is a son type, in which `p1` is a pack's place from 1. */
export class ZeroPackManager {
  readonly zeroPackInfo: ZeroPackInfo = {};
  readonly packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(ZERO_PACKS);
  static get instance(): ZeroPackManager {
    return singleton(ZeroPackManager);
  }

  /** Whether the player has ever looked at them. */
  get isClick(): boolean {
    return App.funny.checkHasClick(ZERO_PACKS_SEEN);
  }

  get packVec(): readonly number[] {
    return this.entry[boughtKey(ZERO_PACKS)] ?? [];
  }

  getPackStatus(tid: number): number {
    return Number(this.packVec.includes(tid));
  }

  /** When the price of a bought pack comes back. */
  getBuyTimeById(tid: number): number {
    return this.entry[`gd_${tid}`] ?? 0;
  }

  isPending(tid: number): boolean {
    return this.getPackStatus(tid) === 1 && this.getBuyTimeById(tid) > App.clock.serverSecond;
  }

  getSeries(sontype: number): GiftPackTemp[] {
    return this.packs.filter((pack) => pack.sontype === sontype);
  }

  getBagTempBySonAndSort(sontype: number, place: number): GiftPackTemp | undefined {
    return this.getSeries(sontype).find(({ p1 }) => p1 === place);
  }

  /** The place of the first pack that is not bought, or of the last. */
  getSortBySonType(sontype: number): number {
    const series = this.getSeries(sontype);
    return series.find(({ tid }) => !this.getPackStatus(tid))?.p1 ?? series.length;
  }

  getIsLastPack(sontype: number, place: number): boolean {
    return this.getBagTempBySonAndSort(sontype, place + 1) === undefined;
  }

  /** The series of the first pack that is not bought, counted from 0. */
  getDefaultIndex(): number {
    return (this.packs.find(({ tid }) => !this.getPackStatus(tid))?.sontype ?? 1) - 1;
  }

  getBuyTempList(sontype: number): GiftPackTemp[] {
    return this.getSeries(sontype).filter(({ tid }) => this.isPending(tid));
  }

  private get entry(): ZeroPackEntry {
    return this.zeroPackInfo[entryKey(ZERO_PACKS)] ?? {};
  }
}
