/*
 * Ties the shared card manager to the beauties' system, as one shared instance.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { readyFirst } from "@/advance/shared/readyFirst";
import type { UpgradeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { beautySystem } from "./beautySystem";

/** `App.cpBeauty`: the beauties who keep the player company. */
export class CpBeautyManager extends CardManager {
  constructor() {
    super(beautySystem);
  }

  static get instance(): CpBeautyManager {
    return singleton(CpBeautyManager);
  }

  /**
   * As an arrow function it keeps `this` when handed over as a bare comparator.
   */
  override readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number => readyFirst(this, a, b);
}
