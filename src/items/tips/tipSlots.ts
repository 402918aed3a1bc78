import type { UpgradeTemp } from "@/core/config/rows";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { DisplayObject } from "@/engine";

// What the tips need of the features whose goods they show.

export const composerSlot = new Slot<{
  /** How many of the recipe can be made. */
  getComposeNum(recipeId: number): number;
  /** How many of its material one takes. */
  getComposeNeedCount(recipeId: number): number;
}>("composing from a tip");

/** Rates are in per mille, and an output is that of one hour. */
export const worldOutputSlot = new Slot<{
  getExpUpRate(): number;
  getExpDanUpRate(): number;
  getGoldUpRate(): number;
  chapterOutputExp(section: number, rate: number, pillRate: number): number;
  chapterOutputGold(section: number, rate: number): number;
}>("hang-up output of pills");

/** Queues the show of something that is about to be activated. */
export const activationShowSlot = new Slot<(row: UpgradeTemp, masType: number) => void>("activation show");

/** By goods id, whether what serves an event, or fills up tries, can be used now. Until then it calls for no attention. */
export const usableNow = new Registry<number, () => boolean>("goods that must wait");

export const colorEquipWearSlot = new Slot<{ requestWear(id: number): void }>("wearing god-suit parts");

export type EquipSectionKey = "suit" | "gems" | "evo";

/** Loads and fills a block for the piece, or gives nothing. `uid` is 0 for the player's own. */
export type EquipSection = (piece: GoodsInfo, uid: number, tipType?: number) => Promise<DisplayObject | undefined>;

export const equipTipSections = new Registry<EquipSectionKey, EquipSection>("equipment tip sections");

/** Another player's legend weapon. */
export interface LegendWeaponRecord {
  index?: number;
  name?: string;
  step?: number;
  grade?: number;
  cap?: number;
  /** The grades of its souls, by son type. */
  ws?: Record<number, number>;
}

export interface LegendWeaponDetails {
  model: string;
  power: number;
  godForce: number;
  /** Lines of rich text. */
  attrs: string[];
  skills: string[];
}

export const legendWeaponSlot = new Slot<{
  getWeaponAvatarIndex(): number | undefined;
  getWeaponName(): string;
  recordOf(uid: number): LegendWeaponRecord | undefined;
  /** Of the player's own weapon, unless given another. */
  describe(record?: LegendWeaponRecord): LegendWeaponDetails;
}>("legend weapon");
