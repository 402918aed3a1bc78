/*
 * Sets up a shop that runs as a recurring activity: open for four days out of seven, with stock
 * that is limited by the day. WARES holds the offers, and they are turned into the rewards of one
 * activity row in funnytemp. A function switch, a banner, a page title and a tab text complete it.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { GODS_HOUSE_SWITCH, SHOWS_LIMIT } from "@/shop/godsHouse/rules";
import { defineActivity } from "../activity/defineActivity";
import { itemOf } from "../advance/shared/RowBook";
import { banner } from "../art/recipes/banner";
import { pageTitle } from "../art/recipes/lettering";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods } from "../items/forging/goods";

const GODS_HOUSE = 32750;
/** The second half of each week, and every day afresh. */
const WEEKENDS = { restType: 1, schedule: { firstDay: 4, days: 4, every: 7 } };

const { fairyism, lingqi, supmark, gold } = Currency;

/** What is sold, by the piece: the currency, the price and how many a day. */
const WARES: readonly [tid: number, count: number, currency: number, price: number, limit: number][] = [
  [ForgingGoods.whetstone, 20, gold, 30_000, 10],
  [ForgingGoods.evolutionStone, 2, gold, 80_000, 5],
  [itemOf(petSystem.types.grade ?? 0), 10, fairyism, 1500, 10],
  [SampleGoods.treasureChest, 1, fairyism, 6000, 5],
  [itemOf(petSystem.types.card, 3), 1, lingqi, 12_000, 1],
  [SampleGoods.curio(10), 1, supmark, 60, 1],
];

/**
 * The currency goes into p1 and the price into p2, the order in which WARES lists them. The first
 * row becomes the reward of 20 whetstones with p1 gold, p2 30,000 and a limit of 10.
 */
const activity = defineActivity(
  { ...WEEKENDS, id: GODS_HOUSE, type: ActivityType.GodsHouse, describe: "神仙居" },
  WARES.map(([tid, count, p1, p2, limit]) => ({
    title: "神仙居",
    rewards: `${tid},${count}`,
    p1,
    p2,
    p7: SHOWS_LIMIT,
    limit,
  })),
);

/**
 * The switch has its own condition, chapter 14, apart from the weekly schedule held by the
 * activity.
 */
const functions = defineFunctions([{ id: GODS_HOUSE_SWITCH, name: "神仙居", opens: atChapter(14) }]);

/**
 * The banner's subtitle states four days a week in words, so it has to be changed along with
 * WEEKENDS. The title frame joins the "shop" sheet, whose group is set in mall.
 */
export default defineContent(functions, {
  tables: { funnytemp: rowsBy("id", [activity]) },
  files: {
    [IconManager.getBannerImg(ActivityType.GodsHouse)]: banner("神仙居", "pagoda", "gold", {
      subtitle: "每周开市四日，每日补足存货",
    }),
  },
  sheets: { shop: { frames: { shop_title_9: pageTitle("神仙居") } } },
  texts: { exchange_gods_house: "神仙居" },
});
