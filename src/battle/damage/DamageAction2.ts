import type { DamageTypes } from "@/core/utils/damageTypes";
import { ticker } from "@/engine";
import { isFightInSight } from "../visuals/isFightInSight";
import { DamageCache, DamageCache2 } from "./DamageCache2";
import { DamageConfig } from "./DamageConfig";
import type { DamageRecord } from "./DamageView2";

type Shown = DamageRecord | number;

/** Shows damage numbers at points of the map. */
class DamageNumbers {
  /** For trying a style: takes the place of every code. */
  test: number | undefined;

  constructor(private readonly cache: { readonly instance: DamageCache2 }) {}

  do(codes: DamageTypes, value: number, x: number, y: number, record?: Shown): void {
    if (!isFightInSight()) return;
    const shown = value * Math.max(1, DamageConfig.DAMAGE_MULTIPLE);
    this.cache.instance.getDamage(this.test ?? codes, shown)?.start(x, y, record);
  }

  /** Waits if there is a record, also for a delay of 0. */
  delayDo(codes: DamageTypes, value: number, x: number, y: number, delay: number, record?: Shown): void {
    if (record) ticker.after(delay, () => this.do(codes, value, x, y, record));
    else this.do(codes, value, x, y);
  }

  /** Waits if there is a delay. */
  delayDo2(codes: DamageTypes, value: number, x: number, y: number, delay: number, record?: Shown): void {
    if (delay) ticker.after(delay, () => this.do(codes, value, x, y, record));
    else this.do(codes, value, x, y, record);
  }
}

class BitSetNumbers extends DamageNumbers {
  override delayDo = this.delayDo2;
}

export const DamageAction2 = new DamageNumbers(DamageCache2);

/** For codes that are sets of bits. */
export const DamageAction = new BitSetNumbers(DamageCache);
