/*
 * Ties the shared card manager to `ringSystem` and keeps one instance for the whole game.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { readyFirst } from "@/advance/shared/readyFirst";
import type { UpgradeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { ringSystem } from "./ringSystem";

/** `App.cpRing`: the player's half of the couple's rings. */
export class CpRingManager extends CardManager {
  constructor() {
    super(ringSystem);
  }

  static get instance(): CpRingManager {
    return singleton(CpRingManager);
  }

  /**
   * An arrow field keeps `this` when the comparator is passed on by itself.
   */
  override readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number => readyFirst(this, a, b);
}
