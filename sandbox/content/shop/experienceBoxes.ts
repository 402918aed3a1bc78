/*
 * Defines five goods used for experience and the fixed contents behind them. The one list, BOXES,
 * feeds both the goods and their previewtemp rows. The two sides meet through contentsKey(tid,
 * "fixed"), so that key must be built alike in both places.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { qualityColor } from "@/core/goods/qualities";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { ExchangeJump } from "@/shop/exchange/protocol";
import { EXPERIENCE_GOODS } from "@/shop/goods/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { contentsKey, goodsText } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";

/** With the experience that each holds: a fair share of a level to those for whom it is meant. */
const BOXES = [
  { name: "启蒙道经", experience: 20_000 },
  { name: "入门道经", experience: 80_000 },
  { name: "登堂道经", experience: 300_000 },
  { name: "入室道经", experience: 1_000_000 },
  { name: "通玄道经", experience: 3_000_000 },
].map((box, index) => ({ ...box, tid: EXPERIENCE_GOODS[index] ?? 0 }));
/**
 * Quality climbs with the position in BOXES, from 3 for the first to 7 for the fifth, and the icon
 * colour follows it.
 */
const LEAST_QUALITY = 3;

/**
 * The tids come by index from EXPERIENCE_GOODS. An entry with no partner there gets tid 0, and two
 * such entries would share one contents key.
 */
const goods = defineGoods(
  BOXES.map(({ tid, name, experience }, index) => ({
    tid,
    name,
    qua: LEAST_QUALITY + index,
    desc: `研读之后可得${NumberUtil.toString(experience)}经验。`,
    p8: TipButton.Use,
    p9: contentsKey(tid, "fixed"),
    jumpid: String(ExchangeJump.Smelting),
    art: goodsIcon("open-book", qualityColor(LEAST_QUALITY + index)),
  })),
);

export default defineContent(goods, {
  tables: {
    previewtemp: Object.fromEntries(
      BOXES.map(({ tid, experience }) => [contentsKey(tid, "fixed"), goodsText([Currency.gp, experience])]),
    ),
  },
});
