import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { ConsumableType, gradeOf, masterTypeOf, sonTypeOf, subTypeOf } from "./goodsKinds";
import { wearFault } from "./rules";

const isOfType =
  (...sonTypes: number[]) =>
  (tid: number): boolean =>
    sonTypes.includes(sonTypeOf(tid));

/** What the digits of a goods id tell: 200140030 has master type 2, son type 2001, sub type 1 and grade 30. */
export class GoodsTemplate {
  static readonly masterType = masterTypeOf;
  static readonly sonType = sonTypeOf;
  static readonly subType = subTypeOf;

  static iconId(tid: number): number {
    return Math.trunc(tid / 1000);
  }

  static readonly goodsGrade = gradeOf;

  static goodsEquipClass(tid: number): number {
    return Math.trunc((tid % 10_000) / 100);
  }

  static readonly isApellGoods = isOfType(ConsumableType.Title);
  static readonly isEmoticonGoods = isOfType(ConsumableType.Emoticon);
  static readonly isMysteryBox = isOfType(ConsumableType.MysteryBox);
  static readonly isHasConditionBox = isOfType(ConsumableType.ConditionBox);
  static readonly isHasKeyBox = isOfType(ConsumableType.KeyBox);
  static readonly isHasManyOpenBox = isOfType(ConsumableType.ManyOpenBox);
  static readonly isNSelectOneBox = isOfType(ConsumableType.ChoiceBox);
  /** A box whose tip lists fixed and random contents. */
  static readonly isManyDescAndPreBox = isOfType(ConsumableType.Box, ConsumableType.ConditionBox);

  static isSuperequipGoods(tid: number): boolean {
    const subType = subTypeOf(tid);
    return subType > 300 && subType < 400;
  }

  /** Why the player cannot wear the goods; nothing when they can. */
  static checkCanWear(template: GoodsTemp | undefined): string | undefined {
    const fault = wearFault(template, App.playerVo.grade);
    return fault && Language.getString(fault);
  }
}
