/*
 * Defines two pills, one for experience and one for gold, which differ in kind, name and icon,
 * along with their drop and the number given to veterans.
 */
import { PillKind, TipButton } from "@/core/goods/goodsKinds";
import { SourceJump } from "@/items/tips/protocol";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { goodsText } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";

/** Each holds half an hour of hang-up output. */
export const OutputPills = { experience: 500430841, gold: 500430842 } as const;

const MINUTES = 30;
/**
 * The minutes go into `p2` and into both descriptions from one constant, so the text can't drift
 * from the value. The `{}` in a description is left open for the amount gained.
 */
const pill = { qua: 4, p2: MINUTES, p8: TipButton.Use, jumpid: String(SourceJump.Road) };

const goods = defineGoods([
  {
    ...pill,
    tid: OutputPills.experience,
    p1: PillKind.Experience,
    name: "悟道丹",
    desc: `每颗抵${MINUTES}分钟挂机经验。服下可得 {} 经验。`,
    art: goodsIcon("gourd", "jade"),
  },
  {
    ...pill,
    tid: OutputPills.gold,
    p1: PillKind.Gold,
    name: "聚财丹",
    desc: `每颗抵${MINUTES}分钟挂机铜钱。服下可得 {} 铜钱。`,
    art: goodsIcon("gourd", "gold"),
  },
]);

const { experience, gold } = OutputPills;

export default defineContent(goods, {
  tables: {
    droptemp: rowsBy("id", [{ id: 30842, fromLevel: 30, chance: 0.2, goods: [experience, gold] }]),
  },
  config: { VETERAN_PILLS: goodsText([experience, 5], [gold, 5]) },
});
