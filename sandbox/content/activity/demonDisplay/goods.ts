/*
 * Defines the three goods that the whole display shares, each with links to the pages that give it
 * and the page that uses it. Links are DEMON_JUMP plus a page, and the growth goods build theirs
 * with the same foundOn.
 */
import { DemonGoods, DemonPage } from "@/activity/demonDisplay/protocol";
import { DEMON_JUMP } from "@/activity/demonDisplay/rules";
import { gourd } from "../../art/emblems";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";

/** The link ids of pages of the display. */
export const foundOn = (...pages: DemonPage[]): string => pages.map((page) => DEMON_JUMP + page).join();

/**
 * jumpid may hold several links joined by commas, while fucjumpid is one plain number. A new
 * source of a good has to be added to its foundOn list by hand, since nothing derives it from the
 * rewards.
 */
const goods = defineGoods([
  {
    tid: DemonGoods.gourd,
    name: "收妖葫芦",
    qua: 5,
    desc: "拔开塞子，便可在万妖录中收妖一次。",
    jumpid: foundOn(DemonPage.Pass, DemonPage.Tasks, DemonPage.Trial, DemonPage.Packs),
    fucjumpid: DEMON_JUMP + DemonPage.Draw,
    art: goodsIcon(gourd, "violet", { precious: true }),
  },
  {
    tid: DemonGoods.soul,
    name: "妖魂",
    qua: 4,
    desc: "降伏妖物所得，可在妖市中换取珍宝。",
    jumpid: foundOn(DemonPage.Tasks, DemonPage.Trial, DemonPage.Camp),
    fucjumpid: DEMON_JUMP + DemonPage.Shop,
    art: goodsIcon("spark-spirit", "red"),
  },
  {
    tid: DemonGoods.peach,
    name: "蟠桃",
    qua: 6,
    desc: "花果山的猴儿最爱此物，食之可增长修为。",
    jumpid: foundOn(DemonPage.Draw, DemonPage.Packs, DemonPage.Feedback, DemonPage.SixthFeedback),
    fucjumpid: DEMON_JUMP + DemonPage.Monkeys,
    art: goodsIcon("peach", "pink", { precious: true }),
  },
]);

export default defineContent(goods);
