/*
 * Defines the three goods used for houses and roots, and offers small helpers with which other
 * content writes amounts of them in its rewards. The helpers only pair an id with a count, and the
 * export adds the names of the pages to which the goods lead.
 */
import { Currency } from "@/core/goods/currencies";
import { TurnupGoods, TurnupJump } from "@/cultivation/turnup/protocol";
import { pill } from "../advance/shared/pills";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";

/**
 * The ids come from the protocol, so rules and rewards that use the same constants meet the goods
 * described here.
 */
const goods = defineGoods([
  {
    tid: TurnupGoods.essence,
    name: "洞府精华",
    qua: 4,
    desc: "洞府灵脉凝出的精华，可用来滋养灵脉。",
    fucjumpid: TurnupJump.Houses,
    outsrc: "洞府产出",
    art: goodsIcon("drop", "orange", { precious: true }),
  },
  {
    tid: TurnupGoods.veinStone,
    name: "地脉石",
    qua: 4,
    desc: "蕴藏地气的奇石，提升洞府灵脉时使用。",
    surplus: 4,
    jumpid: `${TurnupJump.Rebirth},${TurnupJump.Houses}`,
    fucjumpid: TurnupJump.Houses,
    outsrc: "转生任务、洞府",
    art: goodsIcon("ore", "jade"),
  },
  {
    tid: TurnupGoods.breakPill,
    name: "破障丹",
    qua: 5,
    desc: "冲破灵根瓶颈所需的丹药。",
    surplus: 20,
    jumpid: `${TurnupJump.Rebirth},${TurnupJump.Houses}`,
    fucjumpid: TurnupJump.Roots,
    outsrc: "转生任务、转生礼包、洞府",
    art: pill("violet", "sunrise"),
  },
]);

/**
 * Takes the id first and the count later: veinStones(6) gives the id of the vein stone with count
 * 6. Each call makes a new object.
 */
const amountOf = (tid: number) => (count: number) => ({ tid, count });
/**
 * A currency rather than one of the goods above, but written in rewards in the same form.
 */
export const spiritQi = amountOf(Currency.lingqi);
export const veinStones = amountOf(TurnupGoods.veinStone);
export const breakPills = amountOf(TurnupGoods.breakPill);

export default defineContent(goods, {
  json: {
    output: {
      [TurnupJump.Rebirth]: "转生",
      [TurnupJump.Houses]: "洞府",
      [TurnupJump.Roots]: "灵根",
      [TurnupJump.Fairies]: "寻仙",
    },
  },
});
