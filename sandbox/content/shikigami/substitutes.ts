/*
 * Makes the goods that replace a companion's card, the column that lets a companion accept them,
 * and the recipes for breaking down the surplus. SUBSTITUTED decides for which qualities, and
 * substituteOf gives the id that ties the three together.
 */
import { SourceJump } from "@/items/tips/protocol";
import { ShikigamiCondition, ShikigamiJump, SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { QUALITY_NAMES, qualityLetter } from "../core/goods/qualityNames";
import { COINS_PER_QUALITY, surplusRecipe } from "../items/surplus";
import type { CardColumns } from "./furtherColumns";

/**
 * Added to the quality for the item number, so quality 3 is 903; companions' card numbers must
 * keep clear of these.
 */
const FIRST_SUBSTITUTE = 900;
/** The rarer companions take only their own cards. */
const SUBSTITUTED = [3, 4, 5, 6];

/** Stands in for any companion's card of a quality, once that has its first star. */
export const substituteOf = (quality: number): number => itemOf(SkgmType.Card, FIRST_SUBSTITUTE + quality);
export const SUBSTITUTES = SUBSTITUTED.map(substituteOf);

/**
 * Other qualities get no cost2 column at all, rather than an empty one.
 */
export const substituteColumns: CardColumns = ({ quality }) =>
  SUBSTITUTED.includes(quality) ? { cost2: `${substituteOf(quality)}` } : {};

const goods = defineGoods(
  SUBSTITUTED.map((qua) => ({
    tid: substituteOf(qua),
    name: `${QUALITY_NAMES[qua]}灵契`,
    qua,
    desc: `升星或觉醒时，可代替任意已激活的${QUALITY_NAMES[qua]}式神的卡片。全部升满之后，余下的可以分解。`,
    resolve: 1,
    jumpid: String(SourceJump.Road),
    fucjumpid: ShikigamiJump.Stars,
    art: goodsIcon("scroll-brush", "gold", { mark: qualityLetter(qua) }),
  })),
);

/**
 * The coins rise with quality, at COINS_PER_QUALITY times 3 for the lowest and times 6 for the
 * highest.
 */
const recipes = SUBSTITUTED.map((qua) =>
  surplusRecipe(substituteOf(qua), COINS_PER_QUALITY * qua, [ShikigamiCondition.SpentSubstitute, 1], qua),
);

export default defineContent(goods, { tables: { forgetemp: rowsBy("id", recipes) } });
