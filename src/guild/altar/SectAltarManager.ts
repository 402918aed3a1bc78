import { singleton } from "@/core/utils/singleton";
import type { AltarInfo } from "./protocol";
import { type AltarSlot, altarSlots, DAILY_DRAWS, MOST_DRAWS } from "./rules";

/** The guild's altar, as the player finds it (`App.sectAltar`). It outlasts a membership, as its draws do. */
export class SectAltarManager {
  sectAltarInfo: AltarInfo = {};
  /** The player does not care to watch the light run. */
  checkSkipEff = false;

  static get instance(): SectAltarManager {
    return singleton(SectAltarManager);
  }

  get step(): number {
    return this.sectAltarInfo.cs || 1;
  }

  getSectAltarLastCount(): number {
    return Math.max(0, DAILY_DRAWS - (this.sectAltarInfo.used ?? 0));
  }

  getSectAltarList(): AltarSlot[] {
    return altarSlots(this.step);
  }

  /** What the larger button draws. */
  get manyDraws(): number {
    return Math.min(MOST_DRAWS, this.getSectAltarLastCount());
  }
}
