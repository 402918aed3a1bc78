import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { PrivilegeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { serverClock } from "@/core/time/ServerClock";
import { sequence } from "@/core/utils/lists";
import type { FurnaceKind, FurnaceRecord, FurnaceSlot } from "./protocol";
import { currentIndex, isFinished, openSlotCount, slotTerms, speedableIndexes } from "./rules";

/** Text keys. */
interface FurnaceTexts {
  /** Over the slot that is refining, and once a material has been taken out. */
  readonly refining: string;
  readonly takenOut: string;
  /** When there is nothing to put in, and where speed-up time comes from. */
  readonly noMaterials: string;
  readonly speedSource: string;
  /** The title over the materials. */
  readonly choose: string;
  /** What one adds to the furnace's gauge. */
  readonly essence?: string;
}

/** A furnace as its views see it: the record that the server keeps, and what the player is about to do. */
export abstract class Furnace {
  abstract readonly kind: FurnaceKind;
  /** The bag of its materials. */
  abstract readonly bag: number;
  /** The goods that speed it up. */
  abstract readonly speedUp: number;
  /** The family of privilege rows that unlock its slots. */
  abstract readonly slots: number;
  /** Announces its record. */
  abstract readonly updated: EventName;
  abstract readonly texts: FurnaceTexts;
  /** Whether the player is asked before speed-up time is spent. */
  readonly asksToSpeedUp: boolean = true;

  /** The slot that the player is filling. */
  Index = 0;

  abstract get info(): FurnaceRecord;

  /** A picture of its own: "seat", "seat_lit" or "add". */
  abstract picture(name: string): string;

  /** Whether one tap takes all that is finished. */
  abstract claimsAll(): boolean;

  get currentSlot(): FurnaceSlot | undefined {
    return this.slotAt(this.getCurrentIndexByTime());
  }

  /** What unlocks each slot. */
  get slotTerms(): PrivilegeTemp[] {
    return slotTerms(checkReachByCondType, this.slots);
  }

  /** The slots that are unlocked and empty. */
  get freeIndexes(): number[] {
    const unlocked = sequence(openSlotCount(checkReachByCondType, this.slots));
    return unlocked.filter((index) => !this.slotAt(index));
  }

  get usedCount(): number {
    return this.info.pis?.filter(Boolean).length ?? 0;
  }

  /** The materials held, the best first. */
  get materials(): GoodsInfo[] {
    return App.goods.getGoodsListByBagType(this.bag).sort((a, b) => b.quality - a.quality);
  }

  slotAt(index: number): FurnaceSlot | undefined {
    return this.info.pis?.[index] ?? undefined;
  }

  hasMaterials = (): boolean => App.goods.getGoodsListByBagType(this.bag).length > 0;

  hasFinished = (): boolean =>
    this.info.pis?.some((slot) => slot && isFinished(slot, serverClock.serverSecond)) ?? false;

  getCurrentIndexByTime(): number {
    return currentIndex(this.info, serverClock.serverSecond);
  }

  getCanSpeedIndexs(): number[] {
    return speedableIndexes(this.info, serverClock.serverSecond);
  }
}
