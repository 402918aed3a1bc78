import type { GoodsInfo } from "@/core/goods/GoodsInfo";

export const SpecialTipType = {
  TYPE_USE_BOX: "TYPE_USE_BOX",
  ACHIEVEMENT: "ACHIEVEMENT",
  TYPE_BOSS_REVIVE: "TYPE_BOSS_REVIVE",
  ULTIMATE_BOSS: "ULTIMATE_BOSS",
  AK_BOSS: "AK_BOSS",
  FAMILYTRIAL_BOSS: "FAMILYTRIAL_BOSS",
} as const;

export type SpecialTipType = (typeof SpecialTipType)[keyof typeof SpecialTipType] | `type_${number}`;

/** The type of the better-equipment tip of one part: 1 to 10 are plain parts, 11 to 20 those of the god suit. */
export const equipTipType = (subType: number): SpecialTipType => `type_${subType}`;

/** One wanted tip. */
export interface SpecialTipInfo {
  tipType: SpecialTipType;
  /** The goods on offer, or the id of a boss's camp or of a task. */
  data?: GoodsInfo | number;
  /** The number of a boss's small icon. */
  p1?: number;
  /** Whether its news is still true, as it may have to wait for long behind another tip. */
  isCurrent?(): boolean;
}
