import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import type { CardColumns } from "./furtherColumns";

const FIRST_SUBSTITUTE = 900;
/** The rarer companions take only their own cards. */
const SUBSTITUTED: Record<number, string> = { 3: "良品", 4: "稀有", 5: "史诗", 6: "传说" };

/** Stands in for any companion's card of a quality, once that has its first star. */
export const substituteOf = (quality: number): number => itemOf(SkgmType.Card, FIRST_SUBSTITUTE + quality);
export const SUBSTITUTES = Object.keys(SUBSTITUTED).map((quality) => substituteOf(Number(quality)));

export const substituteColumns: CardColumns = ({ quality }) =>
  quality in SUBSTITUTED ? { cost2: `${substituteOf(quality)}` } : {};

const goods = defineGoods(
  Object.entries(SUBSTITUTED).map(([quality, rank]) => ({
    tid: substituteOf(Number(quality)),
    name: `${rank}灵契`,
    qua: Number(quality),
    desc: `升星时可代替任意${rank}式神的卡片。`,
    art: goodsIcon("scroll-brush", "gold", { mark: rank.charAt(0) }),
  })),
);

export default defineContent(goods);
