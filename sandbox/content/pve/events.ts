/*
 * Defines the events that a player meets along the road, together with the fights, conditions,
 * dialogue and pictures that they refer to. The rows are tied to the rest by keys: fincondid names
 * a list of conditions, icon names a picture, and storyid and p6 lead to the dialogue and the
 * boss. At the end, one defineContent call joins them with the arena of the story fight and with
 * the echo fight, which storyFights builds from its own recipe.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { EventType, eventPicture, STORY_CAMP, STORY_SCENE } from "@/pve/events/protocol";
import { EventCondition } from "@/pve/events/rules";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { portrait } from "../art/recipes/portrait";
import { defineContent, rowsBy } from "../build/defineContent";
import { toGoods, toResource } from "../build/references";
import { SampleGoods } from "../core/goods/sampleGoods";
import { talk } from "../guide/story/script";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { BossLooks } from "./bossLooks";
import { powerOfChapter } from "./floorPowers";
import { powerCondition } from "./powerCondition";
import { storyFights } from "./storyFights";

/**
 * One number serves as map id, camp id and boss id of the song at midnight, and its event carries
 * the same number in p6. A change here keeps them together, while a literal in one of the places
 * would part the event from its boss.
 */
const STORY_MAP = 30435;
/** The chapters whose players have the power that an event asks for. Whoever keeps up has it as he gets there. */
const Asks = { sword: 12, tower: 16, singer: 16 } as const;
const ECHO_MAP = 30436;
/**
 * Keys of triggercondtemp, to which an event's fincondid refers. A new term needs a list of
 * conditions under the same key in the tables below.
 */
const Terms = { Strong: 1, NoWaiting: 2, AllCards: 3 } as const;

/**
 * The helpers give single entries, which goods() turns into the text form that a reward column
 * holds. What is called jade here is counted as Currency.point.
 */
const gold = (count: number) => ({ tid: Currency.gold, count });
const jade = (count: number) => ({ tid: Currency.point, count });
/**
 * These two entries are shared by many rewards. Where another count is needed they are spread into
 * a new object, as in { ...treasure, count: 5 }; setting the count in place would alter each
 * reward formatted after it.
 */
const chest = { tid: SampleGoods.travelChest, count: 1 };
const treasure = { tid: SampleGoods.treasureChest, count: 1 };
const goods = (...entries: GoodsAmount[]) => formatGoodsList(entries);

/**
 * The place in this list gives the id: the quiz is 1 and the ancient sword is 5. An event inserted
 * in the middle renumbers all that follow. The p columns change their sense with the type: p2 is
 * 300 seconds for the sealed casket, whose text says five minutes, but a power for the tower's
 * guard. A demanded power belongs to an earlier chapter than the event, so the sword of chapter 14
 * asks for that of chapter 12. In the monkey's trade buytype is a goods id, so twelve travel
 * chests buy five treasure chests.
 */
const ROAD_EVENTS: Omit<TriggerEventTemp, "id">[] = [
  {
    chapter: 4,
    type: EventType.Quiz,
    name: "书生问难",
    icon: "scholar",
    desc: "亭中的书生拦住了你：宫、商、角、徵之后，是哪一音？",
    p4: "羽|律|吕",
    p2: 1,
    reward: goods(gold(3000), jade(30)),
  },
  {
    chapter: 7,
    type: EventType.OnceLottery,
    name: "土地赠礼",
    icon: "elder",
    desc: "土地公摸出三张符纸，笑说相逢即是有缘。",
    reward: goods(gold(8000), jade(40), chest),
  },
  {
    chapter: 9,
    type: EventType.CountDown,
    name: "封印宝匣",
    icon: "casket",
    desc: "匣上的封印已经松动，再炼化五分钟便能打开。",
    p2: 300,
    fincondid: Terms.NoWaiting,
    reward: goods(treasure, gold(10_000)),
  },
  {
    chapter: 12,
    type: EventType.Gift,
    name: "云游货郎",
    icon: "pedlar",
    desc: "货郎急着赶路，愿把压箱底的货便宜让给你。",
    gift: { buytype: 1, price: 8000 },
    reward: goods(treasure, jade(50)),
  },
  {
    chapter: 14,
    type: EventType.Condition,
    name: "石中古剑",
    icon: "sword",
    desc: "古剑镇着一处宝藏，\n只等拔得动它的人。",
    fincondid: Terms.Strong,
    reward: goods(jade(80), gold(20_000)),
  },
  {
    chapter: 16,
    type: EventType.FlopLottery,
    name: "狐仙牌局",
    icon: "cards",
    desc: "狐仙摆下四张牌，\n任你翻开一张带走。",
    fincondid: Terms.AllCards,
    reward: goods(gold(30_000), jade(60), chest, treasure),
  },
  {
    chapter: 18,
    type: EventType.TowerBoss,
    name: "镇塔妖将",
    icon: "tower",
    desc: "古塔门前的妖将只认实力，胜过它便可入塔取宝。",
    p1: Number(BossLooks.bull.head),
    p2: powerOfChapter(Asks.tower),
    p4: BossLooks.bull.name,
    reward: goods(treasure, jade(80)),
  },
  {
    chapter: 21,
    type: EventType.Story,
    name: "夜半歌声",
    icon: "fox",
    desc: "每到夜半，台上便有人唱起半支残歌，听过的人都迷了路。",
    storyid: "nightSong",
    p3: String(powerOfChapter(Asks.singer)),
    p6: STORY_MAP,
    reward: goods(treasure, jade(120), gold(40_000)),
  },
  {
    chapter: 27,
    type: EventType.Gift,
    name: "猴王换宝",
    icon: "monkey",
    desc: "老猴王看中了你的行者宝箱，愿拿压在洞底的宝贝来换。",
    gift: { buytype: SampleGoods.travelChest, price: 12 },
    reward: goods({ ...treasure, count: 5 }, jade(100)),
  },
];

/** At the end of the road waits somebody whom nobody beats in a hurry. */
const echo = storyFights([
  {
    id: ECHO_MAP,
    name: "门后回声",
    art: ["magic-portal", "violet"],
    place: "无声之境",
    boss: BossLooks.giant,
    chapter: 205,
    waitsFrom: 95,
    reward: goods({ ...treasure, count: 20 }, jade(2000), gold(2_000_000)),
    told: [
      talk(["xiu", "时空之门后面，有人在学我们说话……一个字都不差。"]),
      talk(["hero", "你是谁？"], ["giant", "你是谁？"]),
      talk(["giant", "原来……歌是可以两个人唱的。"], ["hero", "往后不必再学，跟着唱就好。"]),
    ],
  },
]);

/**
 * The keys must match the icon of the rows above, since eventPicture(icon) makes both the file's
 * name here and the reference from the row. The four card_ pictures belong to no row's icon.
 */
const PICTURES = {
  scholar: portrait("scroll-brush", "jade"),
  elder: portrait("elder", "gold"),
  casket: portrait("locked-chest", "violet"),
  pedlar: portrait("swap-bag", "orange"),
  sword: portrait("sword-altar", "cyan"),
  cards: portrait("card-random", "pink"),
  tower: portrait("pagoda", "red"),
  fox: portrait("fox-head", "violet"),
  monkey: portrait("monkey", "orange"),
  card_dragon: card("dragon-spiral", "jade"),
  card_phoenix: card("phoenix", "red"),
  card_tiger: card("tiger-head", "silver"),
  card_turtle: card("turtle", "blue"),
};

/**
 * Takes the same id as the camp and boss rows below, and STORY_SCENE as the type of its map,
 * whereas the camp row has STORY_CAMP.
 */
const map = mapContent(arena(STORY_MAP, STORY_SCENE, "夜歌台", ArenaMap.Boss));

/**
 * The boss row takes Asks.singer as its chapter, and the story event's p3 is the power of that
 * very chapter, so the power that is told and the strength that is met move together. The sword's
 * list holds two conditions, of which the second reads as an alternative: the power of chapter 12,
 * or VIP3. The story_data keys are the event's storyid with _1 to _3 behind it. Through
 * references, a row declares its reward's goods and its picture, so that the build knows what the
 * row depends on.
 */
export default defineContent(map, echo, {
  texts: {
    triggevt_answer_seen: "贵族特权：正解已为你标出",
    triggevt_done: "已完成",
    triggevt_more: "继续闯关，还会遇到新的奇遇",
    triggevt_all_met: "这一路的奇遇，你都遇见了",
    triggevt_buy: "购买",
    triggevt_price: "售价：{}{}",
    triggevt_wait: "开始守候",
    triggevt_open_now: "立即开启",
    triggevt_power: "所需战力",
    triggevt_high_power: "战力深不可测",
    triggevt_boss: "妖王拦住了去路，\n击败它才能继续前行。",
    triggevt5: "全部收下",
    triggevt8: "领取奖励",
    triggevt9: "战力不足，还不是它的对手",
    triggevt11: "一战而定",
    triggevt12: "镇塔妖将",
    triggevt13_1: "回答正确！正是<font color=#ffe241>{}</font>",
    triggevt13_2: "可惜答错了，应是<font color=#ffe241>{}</font>",
    landgod2: "任选一张，翻开即得",
    family172: "战力不足",
    public170: "贵族等级不足",
    familyboss01: "挑战奖励",
    explore11: "你的战力低于所需战力，仍要挑战吗？",
    challenge56: "继续挑战",
  },
  tables: {
    triggereventtemp: rowsBy(
      "id",
      ROAD_EVENTS.map((event, index) => ({ id: index + 1, ...event })),
    ),
    triggercondtemp: {
      [Terms.Strong]: [powerCondition(Asks.sword), { ctype: EventCondition.SuperVip, cvalue: 3, desc: "或达到VIP3" }],
      [Terms.NoWaiting]: [{ ctype: EventCondition.SuperVip, cvalue: 2, desc: "达到VIP2，无需等待" }],
      [Terms.AllCards]: [{ ctype: EventCondition.SuperVip, cvalue: 2, desc: "达到VIP2，可全部收下" }],
    },
    camptemp: { [STORY_MAP]: { tid: STORY_MAP, type: STORY_CAMP, mapid: STORY_MAP, name: "夜歌台" } },
    bosstemp: { [STORY_MAP]: { id: STORY_MAP, ...BossLooks.fox, chapter: Asks.singer, reward: "" } },
  },
  references: { triggereventtemp: ({ reward, icon }) => [...toGoods(reward), toResource(eventPicture(icon))] },
  json: {
    story_data: {
      nightSong_1: [talk(["xiu", "你听，这调子像是长歌，可每一句都唱反了。"])],
      nightSong_2: [talk(["fox", "听了我的歌，就留下来做伴吧。"], ["hero", "歌不是这样唱的。"])],
      nightSong_3: [talk(["fox", "原来……下半句是送人回家的。"])],
    },
  },
  files: Object.fromEntries(Object.entries(PICTURES).map(([icon, art]) => [eventPicture(icon), art])),
  sheets: {
    answerevent: {
      group: "AnswerEventPop",
      frames: {
        answerevent_proper: goodsIcon("check-mark", "green"),
        answerevent_error: goodsIcon("cross-mark", "red"),
      },
    },
  },
});
