/*
 * Gives the companions their stories and the gifts that come with them, and sets the points shown
 * for activating a card or treasure. The keys of STORIES drive both the description column and the
 * gift packs, so a new story brings its four gifts along.
 */
import { Currency } from "@/core/goods/currencies";
import { activationPreviewKey } from "@/guide/gradeReward/rules";
import { GiftKind, SkgmType } from "@/shikigami/model/protocol";
import { defineContent } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import type { CardColumns } from "./furtherColumns";
import { SkgmGoods } from "./supplies";

const STORIES: Record<number, string> = {
  1: "山火之后，灰烬里蹲着一只三条尾巴的小狐狸。它说自己没有放火，只是打了个喷嚏。",
  2: "雪团生在最后一场春雪里。为了不化掉，它每年都要搬一次家，越搬越往山顶去。",
  3: "它坚称自己是大鹏。直到有一天打雷，它真的追着闪电飞出去三百里。",
  4: "莲宝替池塘守了一百年的夜。池水干了以后，它把最后一颗莲子送给了你。",
  5: "墨麟睡在没有星星的夜里。谁吵醒它，谁就得陪它把星星一颗颗数回来。",
  6: "曦角的角上挂着第一缕晨光。它起得最早，却从不肯叫醒别人。",
  7: "吼吼离开狮群，是因为它的吼声总把同伴逗笑。如今它找到了愿意被吓一跳的人。",
  8: "霜牙曾是雪山之王。后来它发现，有人陪着晒太阳，比做王暖和。",
  9: "它冲起来谁也拦不住，包括它自己。山脚下那个大坑就是证据。",
  10: "菇菇的帽子每下一场雨便长大一圈。它说等帽子够大了，就请大家来躲雨。",
  11: "幽幽走过的地方没有影子。它把影子都收了起来，说是要给月亮做一件衣裳。",
  12: "福灯是万家灯火聚成的。只要还有一盏灯为人留着，它就不会熄灭。",
  13: "烛九守着一扇不开的门。它忘了门后是什么，只记得答应过要照着路。",
  14: "露露是清晨第一滴露水。太阳出来时，它就躲进叶子底下睡午觉。",
  15: "传说九霄每醒来一次，天上便多一重云。它已经历三世，还差最后一世没有想起。",
};

/** The stars that a gift of the story waits for. */
const CHAPTERS = [1, 3, 5, 10];
/**
 * Keeps the ids of two cards apart: the fourth gift of card 2 ends in 2 * 10 + 3 = 23. More than
 * ten gifts would spill into the next card.
 */
const GIFTS_PER_CARD = 10;
const QUALITIES = [3, 4, 5, 6, 7, 8, 9];

/**
 * A companion without a story gets an undefined desc.
 */
export const storyColumns: CardColumns = ({ id }) => ({ desc: STORIES[id], p3: id });

/**
 * Gifts grow with their place: the third waits for star 5 and holds 3 scrolls and 60,000 gold.
 */
const packs = definePacks(
  Object.keys(STORIES).flatMap((card) =>
    CHAPTERS.map((star, index) => ({
      tid: GiftKind.Story * 1000 + Number(card) * GIFTS_PER_CARD + index,
      mastype: GiftKind.Story,
      sontype: Number(card),
      p1: index + 1,
      value1: star,
      goods: `${SkgmGoods.scroll},${index + 1}|${Currency.gold},${20_000 * (index + 1)}`,
    })),
  ),
);

/**
 * Ten points per quality, from 30 to 90, alike for cards and treasures.
 */
const activationGifts = [SkgmType.Card, SkgmType.Treasure].flatMap((type) =>
  QUALITIES.map((quality) => [activationPreviewKey(type, quality), `${Currency.point},${10 * quality}`]),
);

export default defineContent(packs, {
  tables: { previewtemp: Object.fromEntries(activationGifts) },
  texts: {
    skgm_gifts: "羁绊礼物",
    skgm_gift_star: "式神达到{}星",
    skgm_gift_grade: "羁绊达到{}重",
    skgm_gift_waits: "尚未达成",
  },
});
