/*
 * Defines the four goods that the road's pages consume, and a config text with an amount of each.
 * They share their source and links through `FROM_ROAD`.
 */
import { RoadGoods, RoadJump } from "@/fairy/road/protocol";
import { WANDERING_JUMP } from "@/fairy/wandering/protocol";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";

/**
 * Spread last, or nearly so, into each item, so its fields win over those written before it. The
 * scripture sets its own `fucjumpid` after the spread; placed before it, that link would be
 * replaced by the road's.
 */
const FROM_ROAD = {
  jumpid: [WANDERING_JUMP, RoadJump.Shop].join(),
  fucjumpid: RoadJump.Road,
  outsrc: "云游四海、仙途商店",
};

const goods = defineGoods([
  {
    tid: RoadGoods.incense,
    name: "悟道香",
    qua: 4,
    desc: "燃之可静心悟道，增长仙途修行。",
    art: goodsIcon("incense", "jade"),
    ...FROM_ROAD,
  },
  {
    tid: RoadGoods.essence,
    name: "仙体精魄",
    qua: 5,
    desc: "凝练仙体六宝所用的精魄。",
    surplus: 4,
    art: goodsIcon("crystal-growth", "jade"),
    ...FROM_ROAD,
  },
  {
    tid: RoadGoods.sigil,
    name: "附灵石",
    qua: 5,
    desc: "刻有灵纹的奇石，可为仙体六宝附灵。",
    art: goodsIcon("rune-stone", "pink"),
    ...FROM_ROAD,
  },
  {
    tid: RoadGoods.scripture,
    name: "淬体真经",
    qua: 5,
    desc: "参悟仙体天赋所用的经文。",
    surplus: 4,
    art: goodsIcon("tied-scroll", "jade", { mark: "体" }),
    ...FROM_ROAD,
    fucjumpid: RoadJump.BodySkills,
  },
]);

/**
 * Pairs of id and amount, with a comma inside each pair and a bar between them.
 */
export default defineContent(goods, {
  config: {
    VETERAN_FAIRY_ROAD_GOODS: [
      [RoadGoods.incense, 300],
      [RoadGoods.essence, 200],
      [RoadGoods.sigil, 30],
      [RoadGoods.scripture, 60],
    ]
      .map((amount) => amount.join())
      .join("|"),
  },
});
