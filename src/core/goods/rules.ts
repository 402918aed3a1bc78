import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { scaleAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "../utils/lists";
import { BagType } from "./BagType";
import { GoodsSonTypeArray } from "./GoodsSonTypeArray";
import { GoodsMasterType, masterTypeOf } from "./goodsKinds";
import type { GoodsTraits } from "./protocol";

const SINGLE_PIECE_TYPES: readonly number[] = [
  GoodsMasterType.Equipment,
  GoodsMasterType.Rune,
  GoodsMasterType.GodWillEquipment,
  GoodsMasterType.RandomCard,
  ...GoodsMasterType.SoulRings,
];

export const MAX_USED_AT_ONCE = 9999;

/** Goods whose pieces differ from one another take a slot each. */
export function isStackable(tid: number): boolean {
  return !SINGLE_PIECE_TYPES.includes(masterTypeOf(tid));
}

/** Why a player of this level cannot wear the goods, as a text key; nothing when they can. */
export function wearFault(template: GoodsTemp | undefined, level: number): string | undefined {
  if (!template || masterTypeOf(template.tid) !== GoodsMasterType.Equipment) return "public046";
  return level < (template.needgrade ?? 0) ? "public031" : undefined;
}

/** Why a player of this rebirth grade cannot wear the piece yet, as a text key; nothing when they can. */
export function rebirthFault({ step = 0 }: GoodsTemp, rebirth: number): string | undefined {
  return rebirth < step ? "goods_before_rebirth" : undefined;
}

/** Why a player of this level cannot use the goods at this server second, as a text key; nothing when they can. */
export function useFault(template: GoodsTemp, level: number, second: number): string | undefined {
  if (level < (template.needgrade ?? 0)) return "public031";
  if (template.p4 && second < template.p4) return "goods_too_early";
  return template.p6 && second > template.p6 ? "goods_expired" : undefined;
}

/** The base attributes of a piece with its bonus, plus its extra attributes. They are worth the power that its tip shows. */
export function equipmentAttrs(piece: GoodsTraits & { tid: number }): AttributeTemplate {
  const { tid, p1: bonus = 0, p5: extras = "" } = piece;
  const base = TemplateManager.getAttriTempsById(TemplateManager.getGoodsTempsById(tid)?.p1);
  const extraRecords = extras.split(",").map(TemplateManager.getAttriTempsById);
  const attrs = sumAttrs([base && scaleAttrs(base, 1 + bonus / 100), ...extraRecords]);
  return { ...attrs, attrcap: equipmentPower(piece) };
}

/** The power of a piece: its base record's, raised by its bonus, plus that of its extra attributes. */
export function equipmentPower({ tid, p1: bonus = 0, p5: extras }: GoodsTraits & { tid: number }): number {
  const base = TemplateManager.getAttriTempsById(TemplateManager.getGoodsTempsById(tid)?.p1);
  if (!base) return 0;
  // Multiplying first keeps 100 at 10% from coming out a hair above 110, which would round up.
  return Math.ceil(((base.attrcap ?? 0) * (100 + bonus)) / 100 + powerOfRecords(extraAttrIds(extras)));
}

/** The attribute records that the `p5` of a piece names. */
export function extraAttrIds(extras = ""): number[] {
  return extras.split(",").map(Number).filter(Boolean);
}

export function powerOfRecords(attrIds: readonly number[]): number {
  return sumOf(attrIds, (id) => TemplateManager.getAttriTempsById(id)?.attrcap ?? 0);
}

/** The bag in which pieces of this part are worn. */
export function wornBagOf(sonType: number): number {
  const { COLOR_EQUIP_TYPE_ARRAY, QISHAQUIPGOODS_LIST, POJUNEQUIPGOODS_LIST } = GoodsSonTypeArray;
  if (COLOR_EQUIP_TYPE_ARRAY.includes(sonType)) return BagType.WornGodSuit;
  if (QISHAQUIPGOODS_LIST.includes(sonType)) return BagType.WornQisha;
  return POJUNEQUIPGOODS_LIST.includes(sonType) ? BagType.WornPojun : BagType.WornEquipment;
}
