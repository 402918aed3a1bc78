/*
 * Turns the code or codes of a hit into a view in the fitting style, or into nothing if none fits.
 * A single code with a style of its own is served directly; everything else goes through the
 * ranking, where `holds` is the step that the subclass replaces. Style items are made on first use
 * and kept for each singleton.
 */
import { vyr } from "@/core/log/vyr";
import type { DamageTypes } from "@/core/utils/damageTypes";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { singleton } from "@/core/utils/singleton";
import { DamageCacheItem } from "./DamageCacheItem";
import { DamageConfig } from "./DamageConfig";
import type { DamageView2 } from "./DamageView2";

/** Chooses the style for a hit's code, or for the most important of its codes. */
export class DamageCache2 {
  private readonly items = new Map<number, DamageCacheItem>();

  static get instance(): DamageCache2 {
    return singleton(DamageCache2);
  }

  getDamage(codes: DamageTypes, value: number): DamageView2 | undefined {
    // This lets an extra such as Cudgel show alone, though it has no rank.
    const own = typeof codes === "number" ? this.itemOf(codes) : undefined;
    return own ? own.createDamage(value) : this.findDmage(codes, value);
  }

  /** The choice by rank. */
  findDmage(codes: DamageTypes, value: number): DamageView2 | undefined {
    const code = DamageConfig.$DAMAGE_ORDER.find((ranked) => this.holds(codes, ranked));
    if (code === undefined) return undefined;
    // A ranked code without a style falls back to the default, and the search does not go on to
    // lower ranks.
    const item = this.itemOf(code) ?? this.itemOf(DamageConfig.DAMAGE_DEFAULT);
    if (!item) vyr.warn("findDamage.Gconfig.$DAMAGE_CONFIG");
    return item?.createDamage(value);
  }

  protected holds(codes: DamageTypes, code: number): boolean {
    return GlobalUtils.checkIncludeDamage(codes, code);
  }

  private itemOf(code: number): DamageCacheItem | undefined {
    const style = DamageConfig.$DAMAGE_CONFIG.get(code);
    if (style && !this.items.has(code)) this.items.set(code, new DamageCacheItem(style));
    return this.items.get(code);
  }
}

/** The same for a code that is a set of bits. */
export class DamageCache extends DamageCache2 {
  static override get instance(): DamageCache {
    return singleton(DamageCache);
  }

  protected override holds(codes: DamageTypes, code: number): boolean {
    // A list never matches here.
    return typeof codes === "number" && (codes & code) !== 0;
  }
}
