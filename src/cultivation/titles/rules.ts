/** Titles as both sides judge them. */

import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { AppellTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ConsumableType, sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";

declare module "@/core/config/rows" {
  interface AppellTemp {
    /** The page that lists it; none when absent. */
    type?: number;
    desc?: string;
    /** A second attribute record, which grows by a curve of its own. */
    p1?: number;
    /** Its progress shows, against the target `p2`. */
    show?: number;
    p2?: number;
    /** The privilege row that must be reached before it can be activated. */
    actcontype?: number;
    /** The zone that it belongs to; every zone when empty. */
    spname?: string;
    /** Listed only once it is active or its goods is held. */
    ishide?: number;
    // The player's state, as above.
    value?: number;
    date?: number;
  }
}

const GROWTH_PER_GRADE = 0.5;

export const normalUpgCalFun = (value: number, grade: number): number =>
  Math.round(value * (1 + GROWTH_PER_GRADE * (grade - 1)));
export const appellP1Attr = (value: number, grade: number): number => value * grade;

function grown(id: number | undefined, curve: typeof normalUpgCalFun, grade: number): AttributeTemplate | undefined {
  const record = TemplateManager.getAttriTempsById(id);
  return record && AttributeUtil.computeAttrByFun(record, curve, Math.max(1, grade));
}

export const titleAttrs = ({ attrid }: AppellTemp, grade = 1) => grown(attrid, normalUpgCalFun, grade);
export const extraTitleAttrs = ({ p1 }: AppellTemp, grade = 1) => grown(p1, appellP1Attr, grade);

/** By how much a title raises the player's power. */
export const titlePower = (title: AppellTemp, grade?: number): number =>
  sumAttrs([titleAttrs(title, grade), extraTitleAttrs(title, grade)]).attrcap;

/** What activates a title; nothing for a free one. */
export function activationCost({ p5 }: AppellTemp): GoodsAmount | undefined {
  const [tid = 0, count = 1] = p5 ? p5.split(ComConst.SPL1).map(Number) : [];
  return tid ? { tid, count } : undefined;
}

/** A title goods is used rather than paid. */
export const isTitleGoods = (goods: GoodsAmount | undefined): boolean =>
  goods !== undefined && sonTypeOf(goods.tid) === ConsumableType.Title;
