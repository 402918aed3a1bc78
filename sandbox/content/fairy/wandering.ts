/*
 * Supplies the wandering mode of the road: its two arenas, its ticket, its rewards and its texts.
 * The constants at the top each feed several places, so that the scores of the boxes, for example,
 * give both the reward keys and the list of stages in the config. Rewards are written as prize
 * strings in previewtemp, under keys that the mode's rules build. The mode opens at the same
 * chapter as the road, whose goods it hands out and whose shop its ticket leads to.
 */
import { TipButton } from "@/core/goods/goodsKinds";
import { MODE_SWITCHES, RoadGoods, RoadJump, RoadMode } from "@/fairy/road/protocol";
import {
  DEMON_SCENE,
  WANDERING_JUMP,
  WANDERING_SCENE,
  WANDERING_TICKET,
  WANDERING_TICKET_KIND,
} from "@/fairy/wandering/protocol";
import {
  boxGoodsKey,
  DEMON_GOODS,
  LOST_GOODS,
  leaderGoods,
  WANDERING_RANK_REWARDS,
  WON_GOODS,
} from "@/fairy/wandering/rules";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { allDay } from "../guide/daily/modeTimes";
import { gold, points, prize } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { ROAD_CHAPTER } from "./road/chapters";
import { roadMode } from "./road/roadMode";

/**
 * Both map ids are used twice, to build the arena and to fill staticData, and the two uses must
 * agree.
 */
const WANDERING_MAP = 32_401;
const DEMON_MAP = 32_402;
const { coin, incense, essence, sigil, scripture } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

/** The boxes of a day, by score. */
const BOXES: readonly [score: number, goods: string][] = [
  [30, prize(of(coin, 4), of(incense, 10))],
  [80, prize(of(coin, 6), of(essence, 6))],
  [140, prize(of(incense, 25), of(scripture, 3))],
  [200, prize(of(essence, 12), of(sigil, 1))],
  [280, prize(of(coin, 12), points(60), of(scripture, 6))],
];
/**
 * The order is the ranking, best first. The index plus one ends the preview key, so the prize with
 * 150 coins is stored under the suffix _1 and the one with 20 coins under _5.
 */
const PLACES = [
  prize(of(coin, 150), of(sigil, 8), points(400)),
  prize(of(coin, 100), of(sigil, 5), points(250)),
  prize(of(coin, 70), of(sigil, 3), points(150)),
  prize(of(coin, 40), of(sigil, 1), points(80)),
  prize(of(coin, 20), points(30)),
];

/**
 * Numbered from 1 in the texts, as yunyoulist1 to yunyoulist10. Whatever picks a saying by number
 * has to keep to the length of this list.
 */
const SAYINGS = [
  "南山有老仙，弈棋不知岁月长。",
  "东海蓬莱客，踏浪而来问剑道。",
  "云深不知处，忽闻一声清啸。",
  "酒肆壁上题：天下英雄，谁与争锋？",
  "渡口老翁言：前路多有奇人，切莫小觑。",
  "松下童子道：师父云游去，三年未归。",
  "古观钟声起，又有仙友论剑归来。",
  "昆仑雪未消，已有足迹向山巅。",
  "江湖传言：胜尽眼前对手者，必有奇遇。",
  "月下一壶酒，敬那未曾谋面的对手。",
];

const base = arena(WANDERING_MAP, WANDERING_SCENE, "云游论剑台", ArenaMap.Shared);
/**
 * The shared arena is copied with one more entry in its data: mirror, which is the same value as
 * the arena's boss. Spreading base.data first keeps its other entries, which a bare data object
 * would drop. The demon's den goes in just as arena returns it.
 */
const maps = mapContent(
  { ...base, data: { ...base.data, mirror: base.boss } },
  arena(DEMON_MAP, DEMON_SCENE, "深山妖洞", ArenaMap.Den),
);
/**
 * The switch is looked up by mode, and the banner in the export is made for the same
 * RoadMode.Wandering, so the two stay paired.
 */
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.Wandering], name: "云游", opens: atChapter(ROAD_CHAPTER) },
]);
/**
 * The jump leads to the road's shop, where this ticket is sold for 6 coins. The id is turned into
 * a string because jumpid is given as text here.
 */
const goods = defineGoods([
  {
    tid: WANDERING_TICKET,
    name: "云游帖",
    qua: 4,
    desc: "使用后增加一次云游挑战次数。",
    p1: WANDERING_TICKET_KIND,
    p8: TipButton.Use,
    jumpid: String(RoadJump.Shop),
    art: goodsIcon("scroll-unfurled", "cyan", { mark: "游" }),
  },
]);

/**
 * FAIRYROAD_STAGE becomes "30,80,140,200,280", from the same BOXES entries that give the reward
 * keys, so a changed score moves both at once. The boxes and places are spread after the fixed
 * rewards in previewtemp, so a key that matched an earlier one would silently replace it.
 * YUNYOU_REFRESH is likewise a comma-joined list whose order matters, with two zeros before the
 * first cost.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    modeltimetemp: allDay(WANDERING_JUMP),
    previewtemp: {
      [WON_GOODS]: prize(of(coin, 5), of(incense, 4), of(essence, 1), gold(20_000)),
      [DEMON_GOODS]: prize(of(coin, 10), of(essence, 4), of(scripture, 2), points(20)),
      [leaderGoods(1)]: prize(of(coin, 8), of(sigil, 1), points(20)),
      [leaderGoods(2)]: prize(of(coin, 2), of(incense, 2)),
      [LOST_GOODS]: prize(of(coin, 1), of(incense, 1)),
      ...Object.fromEntries(BOXES.map(([score, held]) => [boxGoodsKey(score), held])),
      ...Object.fromEntries(PLACES.map((held, index) => [`${WANDERING_RANK_REWARDS.preview}_${index + 1}`, held])),
    },
  },
  staticData: { FAIRY_MAP_ID: WANDERING_MAP, WANDERING_DEMON_MAP: DEMON_MAP },
  config: {
    FAIRYROAD_STAGE: BOXES.map(([score]) => score).join(),
    YUNYOU_REFRESH: [0, 0, 10, 20, 40, 60].join(),
    YUNYOU_BUY: inOrder({ forSale: 10, price: 20 }),
  },
  files: {
    ...roadMode(RoadMode.Wandering, "云游", "行走四海，与同道论剑", ["mountain-road", "jade"]),
    [getFucQueueIcon(QueueType.Wandering)]: medallion("mountain-road", "", { size: 72 }),
  },
  images: pageScenery({ wandering: ["forest", 0.35] }),
  json: { output: { [WANDERING_JUMP]: "云游" } },
  texts: {
    ...mailTexts({ wandering_box: ["云游积分宝箱", "云游积分达到{}的宝箱当日未及开启，现随信奉上。"] }),
    yunyou_title: "云游",
    yunyou_points: "云游积分",
    yunyou_fights: "云游挑战{}次",
    yunyou_first: "榜首：{}",
    yunyou_power: "战力 {}",
    yunyou_beaten: "已战胜",
    yunyou_none_left: "挑战次数不足",
    yunyou_record: "<font color=#f5c65a>{}</font>战胜了<font color=#48deff>{}</font>，积分+{}",
    yunyou_score: "今日积分：{}",
    yunyou_resets_in: "重置倒计时：{}",
    yunyou06: "积分+{}",
    yunyou_words_0: "请多指教",
    yunyou_words_1: "放马过来",
    yunyou_words_2: "棋逢对手",
    yunyou_words_3: "尽管来战",
    yunyou07: "挑战次数：<font color={}>{}/{}</font>",
    yunyou10: "切换过于频繁，请稍候",
    yunyou12: "今日积分达到{}<font color={}>（{}/{}）</font>",
    yunyou16: "云游",
    daily17_9: "云游",
    public228: "{}（{}/{}）",
    public_free: "免费",
    shura8: "{}后恢复{}次",
    yunyou_no_leader: "榜首虚位以待",
    yunyou_leader_left: "你再度离开与榜首的对决，今日视为落败",
    yunyou_demon: "云游奇遇：深山妖王拦住了去路！",
    yunyou18: "妖王尚未击败，更换对手后将错过奇遇。<br/>是否花费<font color=#41ff28>{}</font>仙玉更换？",
    yunyou18_free: "妖王尚未击败，更换对手后将错过奇遇。<br/>是否仍要更换？",
    yunyou17: "是否花费<font color=#41ff28>{}</font>仙玉更换一批对手？",
    ...Object.fromEntries(SAYINGS.map((saying, index) => [`yunyoulist${index + 1}`, saying])),
  },
});
