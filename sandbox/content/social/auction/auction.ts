/*
 * Defines the auction house: the lots that can come up, the switch and button that lead to it, its
 * art, and the wording of its page and mails. Each lot is a short tuple that becomes a row of
 * auctiontemp, with a tid taken from its place in the list. Items are named through the constants
 * of forging, refining and the sample goods, so a lot follows its item if the id changes.
 */
import { AUCTION_SWITCH } from "@/social/auction/protocol";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageTitle } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { atChapter } from "../../core/privilegeRows";
import { ForgingGoods } from "../../items/forging/goods";
import { RefiningMaterial } from "../../items/refining/content";
import { SampleBoxes } from "../../items/sampleBoxes";
import { barButtons } from "../../mainui/barButtons";
import { mailTexts } from "../mail/mailTexts";

const functions = defineFunctions([{ id: AUCTION_SWITCH, name: "拍卖行", opens: atChapter(27) }]);

/** What bosses leave, with the first price and the step of each bid. */
const lots: [item: number, count: number, price: number, ap: number][] = [
  [RefiningMaterial.king, 10, 120, 20],
  [RefiningMaterial.ancient, 4, 200, 30],
  [ForgingGoods.evolutionStone, 20, 100, 20],
  [SampleBoxes.weaponChoice, 1, 300, 50],
  [SampleBoxes.jadeBox, 3, 240, 40],
  [SampleBoxes.agedWine, 2, 80, 10],
  [SampleGoods.treasureChest, 2, 180, 30],
  [SampleGoods.travelChest, 8, 100, 20],
  [SampleGoods.goldPouch, 50, 60, 10],
];

/**
 * The gong appears again as auction_gavel, drawn there as a precious gold item.
 */
const button = barButtons("top", { auction: { art: ["gong", "拍卖"], index: 90 } });

/**
 * Lots are numbered from 1, so the nine get tids 1 to 9, and removing one renumbers those after
 * it. Placeholders have no names, so their order matters: the winner's mail and auction38 both
 * take the price before the item.
 */
export default defineContent(functions, button, {
  tables: {
    auctiontemp: rowsBy(
      "tid",
      lots.map(([item, count, price, ap], index) => ({ tid: index + 1, item, count, price, ap })),
    ),
  },
  config: { AUCTION_TIME: 900 },
  sheets: {
    auction: {
      group: "AuctionFrame",
      frames: { auction_title_1: pageTitle("拍卖行"), auction_gavel: goodsIcon("gong", "gold", { precious: true }) },
    },
  },
  images: pageScenery({ auction: ["night", 0.7, "hall"] }),
  texts: {
    ...mailTexts({
      auction: ["拍卖行来信", "恭喜道友以{}灵玉拍得「{}」。\n\n拍品随信奉上，请查收。\n——拍卖行"],
      auction_outbid: ["竞拍告知", "你竞拍的「{}」已被他人超过，灵玉已退还"],
    }),
    auction_tab: "拍卖",
    auction_left: "剩余时间：{}",
    auction_bid: "出价 {}",
    auction_next: "距下次开拍：{}",
    auction_closed: "拍卖尚未开始",
    auction_hours: "每日 {} 开拍",
    auction_unsold: "流拍",
    auction_leading: "领先",
    auction_none: "还没有拍卖记录",
    auction31: "成交价",
    auction32: "上次拍卖",
    auction38: "确定以{}灵玉竞拍{}吗？",
    auction39: "价格已变动，请重新出价",
    auction40: "灵玉不足",
  },
});
