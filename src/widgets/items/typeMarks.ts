import { Registry } from "@/core/features/Registry";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";

/** Where a mark lies on an item icon. */
export const MarkCorner = { TopLeft: 1, TopRight: 2, BottomLeft: 3, BottomRight: 4, Level: 5 } as const;

/** A small picture on an item icon. */
export interface TypeMark {
  /** The key of its picture, for `IconManager.getTypeIcon`. */
  icon?: string | number;
  /** A `MarkCorner`. */
  dir: number;
  /** The strip that plays over the picture. */
  effect?: string;
}

/** The mark of a shard, which `hideClip` leaves out. */
export const SHARD_MARK = { icon: "shard", dir: MarkCorner.TopLeft } as const;

/** A feature whose goods carry a mark registers a rule that gives it, and nothing for other goods. */
export const typeMarkRules = new Registry<string, (goods: GoodsInfo) => TypeMark | undefined>("type marks");

export function typeMarksOf(goods: GoodsInfo): TypeMark[] {
  return typeMarkRules.values().flatMap((rule) => rule(goods) ?? []);
}
