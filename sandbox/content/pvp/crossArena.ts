/*
 * Defines the duels across servers, which have two halves: a ladder climbed from Monday to
 * Saturday, and finals on Sunday among the first sixteen. Each half has a map, opening days and a
 * table of prizes of its own. Stages, boxes and groups are lists from which the thresholds,
 * pictures, names and prizes are all derived by position, so that one edit reaches them all. The
 * ticket, the bracket art and the letters complete the set.
 */
import { TipButton } from "@/core/goods/goodsKinds";
import { HOUR_SECONDS } from "@/core/time/units";
import { MODE_SWITCHES, RoadGoods, RoadJump, RoadMode } from "@/fairy/road/protocol";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { crossArt } from "@/pvp/crossArena/crossArt";
import {
  CROSS_ARENA_JUMP,
  CROSS_ARENA_TICKET,
  CROSS_ARENA_TICKET_KIND,
  FINALS_SCENE,
  LADDER_SCENE,
} from "@/pvp/crossArena/protocol";
import { FINAL_RANK_REWARDS, LADDER_RANK_REWARDS, matchGoods, promotionKey, winBoxKey } from "@/pvp/crossArena/rules";
import type { Tone } from "../art/color";
import { metal } from "../art/gradients";
import type { Subject } from "../art/icon";
import { picture } from "../art/picture";
import { badge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { TitleGoods } from "../cultivation/titles";
import { ROAD_CHAPTER } from "../fairy/road/chapters";
import { roadMode } from "../fairy/road/roadMode";
import { gold, points, prize } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { duelMap } from "./maps";

/**
 * Both map numbers are repeated as literals in `modeltimetemp` below, and have to be changed in
 * both places.
 */
const LADDER_MAP = 32_621;
const FINALS_MAP = 32_622;
const { coin, essence, sigil, scripture } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

/** The stages of the ladder, and the scores at which they begin. */
const STAGES: readonly [score: number, name: string, subject: Subject, tone: Tone][] = [
  [0, "初窥门径", "yin-yang", "bronze"],
  [60, "小有所成", "broadsword", "silver"],
  [150, "融会贯通", "swords-emblem", "cyan"],
  [270, "出神入化", "winged-sword", "jade"],
  [420, "名动四方", "dragon-head", "violet"],
  [600, "剑压群雄", "dragon-head", "red"],
  [800, "论道至尊", "crown", "gold"],
];
/**
 * Wins in a week and what the box at that count holds. The counts also go into the config, where
 * they read "1,3,6,10,16,25", so they should stay in rising order.
 */
const BOXES: readonly [wins: number, goods: string][] = [
  [1, prize(of(coin, 8), gold(50_000))],
  [3, prize(of(coin, 15), of(essence, 5))],
  [6, prize(of(coin, 25), points(50))],
  [10, prize(of(coin, 40), of(scripture, 5))],
  [16, prize(of(coin, 60), points(120))],
  [25, prize(of(coin, 100), of(sigil, 6), points(200))],
];
/**
 * For the first five places. Jade is listed, while coins fall by 30 a place: 180, 150, 120, 90 and
 * 60.
 */
const LADDER_PLACES = [500, 350, 250, 150, 80].map((jade, step) => prize(of(coin, 180 - 30 * step), points(jade)));
/**
 * The first six places. A title is added only where `finalists` has one at that step: the slice is
 * empty otherwise and adds nothing. Coins fall by 40 and sigils by 2, so the sixth place gets 100
 * coins and 2 sigils; a seventh would be left with no sigils at all.
 */
const FINAL_PLACES = [888, 600, 480, 400, 250, 150].map((jade, step) =>
  prize(
    ...TitleGoods.finalists.slice(step, step + 1).map((tid) => of(tid, 1)),
    of(coin, 300 - 40 * step),
    of(sigil, 12 - 2 * step),
    points(jade),
  ),
);
/**
 * Four groups of four make up the sixteen finalists. The seeding below counts on exactly this
 * number.
 */
const GROUPS = ["青龙组", "白虎组", "朱雀组", "玄武组"];
/**
 * Keys a list of prizes as prefix_1, prefix_2 and so on, or from another first number. The finals
 * start at 101.
 */
const numbered = (prefix: string, goods: readonly string[], from = 1) =>
  Object.fromEntries(goods.map((held, index) => [`${prefix}_${index + from}`, held]));

/**
 * The hours, the ten minutes, the sixteen places and the fifty jade are written out here as plain
 * words. Nothing ties them to the config, so they have to be kept in step by hand.
 */
const RULES = [
  "每周日由论道周榜前十六名争夺至尊之位。",
  "十点公布对阵，二十点开战，每十分钟一轮。",
  "点选对阵中的选手即可支持，每次花费仙玉五十：选手获胜按赔率返还，落败则退回本金。",
  "开战后入围选手可点击入场，未到场者由其化身出战。",
];

/** Joins a slot of the bracket to the two below it. */
const branch = picture(130, 32, () =>
  path("M65 0V16M8 32V24Q8 16 16 16H114Q122 16 122 24V32", { stroke: metal("gold"), strokeWidth: 3, fill: "none" }),
);

/**
 * Two scenes on the same kind of arena. The ladder and the finals are kept on separate maps, so
 * that each can have its own opening days.
 */
const maps = mapContent(
  duelMap(LADDER_MAP, LADDER_SCENE, "论道台", ArenaMap.Boss),
  duelMap(FINALS_MAP, FINALS_SCENE, "论道决战", ArenaMap.Boss),
);
/**
 * Opens 22 chapters after the plain arena, which opens at ROAD_CHAPTER + 1.
 */
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.CrossArena], name: "跨服论道", opens: atChapter(ROAD_CHAPTER + 23) },
]);
/**
 * An item that grants one more match when it is used. Its `jumpid` leads to the shop of the road,
 * for whoever has none left.
 */
const ticket = defineGoods([
  {
    tid: CROSS_ARENA_TICKET,
    name: "论道帖",
    qua: 4,
    desc: "使用后增加一次跨服论道匹配次数。",
    p1: CROSS_ARENA_TICKET_KIND,
    p8: TipButton.Use,
    jumpid: String(RoadJump.Shop),
    art: goodsIcon("scroll-unfurled", "gold", { mark: "论" }),
  },
]);

/**
 * The seeding gives each group its number and then four ranks: the first reads "1,1,16,8,9" and
 * the second "2,2,15,7,10". Together the groups take each rank from 1 to 16 once, and the ranks 1
 * to 4 fall into different groups. Four starting times serve the four rounds that bring sixteen
 * down to one. The two time rows share no weekday, 0 being Sunday. The title of the last match is
 * added after the groups, so it takes number 5 in both the frames and the texts.
 */
export default defineContent(maps, functions, ticket, {
  tables: {
    // The day's matches are renewed at midnight, and the finals are fought on Sunday.
    modeltimetemp: {
      32621: { id: 32621, jumpId: CROSS_ARENA_JUMP, openTime: 0, weekdays: [1, 2, 3, 4, 5, 6] },
      32622: { id: 32622, jumpId: CROSS_ARENA_JUMP, openTime: 20 * HOUR_SECONDS, weekdays: [0] },
    },
    previewtemp: {
      ...Object.fromEntries(BOXES.map(([wins, goods]) => [winBoxKey(wins), goods])),
      ...Object.fromEntries(
        STAGES.slice(1).map((_, index) => {
          // The first stage is skipped, since everybody starts there and nobody is promoted to it.
          // The key counts from 0 at that stage, whereas names and icons count from 1: the prize
          // for stage 3, which is 25 coins, 3 sigils and 60 points, belongs to the name
          // `cross_stage_4`.
          const stage = index + 1;
          return [promotionKey(stage), prize(of(coin, 10 + 5 * stage), of(sigil, stage), points(20 * stage))];
        }),
      ),
      ...numbered(String(LADDER_RANK_REWARDS.preview), LADDER_PLACES),
      ...numbered(String(FINAL_RANK_REWARDS.preview), FINAL_PLACES, 101),
      [matchGoods(true)]: prize(of(coin, 5), of(essence, 1), gold(20_000)),
      [matchGoods(false)]: prize(of(coin, 2), gold(5000)),
    },
  },
  staticData: { CROSS_ARENA_MAP: LADDER_MAP, CROSS_FINALS_MAP: FINALS_MAP },
  config: {
    CROSS_ARENA_SCORES: STAGES.map(([score]) => score).join(),
    CROSS_ARENA_WINS: BOXES.map(([wins]) => wins).join(),
    CROSS_ARENA_COUNT: inOrder({ aDay: 10, forSale: 10, price: 25 }),
    CROSS_ARENA_TIME: "20:00|20:10|20:20|20:30",
    // The best are drawn apart: a group's first meets its last, and no two of the first four before the final stage.
    CROSS_1V1_GROUP_SUPPORT: GROUPS.map((_, group) =>
      [group + 1, group + 1, 16 - group, 8 - group, 9 + group].join(),
    ).join("|"),
  },
  sheets: {
    cross_arena: {
      group: "screens",
      frames: {
        cross_branch: branch,
        ...Object.fromEntries(
          [...GROUPS, "巅峰对决"].map((name, index) => [`cross_ap_${index + 1}`, lettering(name, { size: 40 })]),
        ),
      },
    },
  },
  files: {
    ...Object.fromEntries(
      STAGES.map(([, , subject, tone], index) => [
        crossArt.getCrossarenaStepIcon(index + 1),
        badge(subject, tone, { size: 200 }),
      ]),
    ),
    ...roadMode(RoadMode.CrossArena, "跨服论道", "天下群英，周日决出论道至尊", ["winged-sword", "gold"]),
    [getFucQueueIcon(QueueType.CrossArena)]: medallion("winged-sword", "", { size: 72 }),
  },
  images: pageScenery({ cross_arena: ["frost", 0.4, "terrace"] }),
  json: {
    output: { [CROSS_ARENA_JUMP]: "跨服论道" },
    desc: {
      CROSSARENA_FINAL: RULES.join("\n"),
    },
  },
  texts: {
    ...Object.fromEntries(STAGES.map(([, name], index) => [`cross_stage_${index + 1}`, name])),
    ...Object.fromEntries([...GROUPS, "巅峰对决"].map((name, index) => [`crossarena97_${index + 1}`, name])),
    cross_stage_buff: "段位加成：每场胜利额外获得仙途通宝×{}",
    crossarena96: "跨服论道",
    daily17_12: "跨服论道",
    crossarena27: "匹配到对手<font color=#f5c65a>{}</font>，是否应战？<br/>15秒后将自动应战。",
    crossarena37: "论道决战今日{}开战，速去支持你看好的选手！",
    crossarena44: "正在匹配中",
    Position15: "今日次数已满",
    crossarena59: "晋级奖励",
    arena25: "本周胜场",
    cross_grand_prize: "胜场大奖",
    cross_grand_wins: "{}胜可得",
    cross_champions: "至尊榜",
    cross_rank: "论道周榜",
    crossarena75: "封榜时位列前十六名者，周日争夺论道至尊",
    cross_rounds: "晋级轮次",
    cross_final_rank: "至尊榜",
    cross_matches: "跨服论道{}场",
    cross_closed: "论道天梯已经封榜，十点公布决战对阵",
    cross_help:
      "周一至周六匹配四方道友，胜者积分上升，败者下降。<br/>积分足够即可晋级并领取奖励；本周胜场可开启宝箱。<br/>周榜前十六名将在周日争夺论道至尊。",
    cross_searching: "正在匹配",
    cross_search_hint: "正在寻找旗鼓相当的对手……",
    cross_cancel: "取消匹配",
    cross_awaits: "等待对手入场",
    crossarena50_1: "与<font color=#f5c65a>{}</font>论道，{}，积分{}",
    crossarena50_2: "<font color=#41ff28>获胜</font>",
    crossarena50_3: "<font color=#ff2d2d>落败</font>",
    crossarena66: "刚刚",
    crossarena67: "{}分钟前",
    crossarena68: "{}小时前",
    crossarena69: "{}天前",
    crossarena16: "进入决战",
    crossarena18: "本轮开战时间：{}",
    crossarena28: "当前不在该赛程中",
    crossarena31: "你已无缘本轮决战",
    crossarena39: "决战尚未开始",
    crossarena40: "本周论道决战已经落幕",
    crossarena71_1: "你支持的<font color=#f5c65a>{}</font>战胜了{}，获得仙玉<font color=#41ff28>{}</font>",
    crossarena71_2: "你支持的<font color=#f5c65a>{}</font>落败，退还仙玉{}",
    crossarena76: "暂无支持记录",
    crossarena80: "支持共获得",
    crossarena105: "距离开战还有{}",
    cross_tap_support: "点选选手即可支持",
    cross_odds: "赔率 {}",
    cross_out: "已淘汰",
    cross_supported: "已支持",
    cross_won: "胜出",
    cross_champion: "本周魁首",
    cross_support:
      "花费<font color=#41ff28>{}</font>仙玉支持<font color=#f5c65a>{}</font>？<br/>获胜可得{}倍，落败退还本金。",
    cross_support_out: "该选手不在本轮对阵中",
    cross_support_late: "本轮已经开战，无法支持",
    cross_support_placed: "这场对决你已支持过",
    cross_support_none: "本轮支持次数已用完",
    ...mailTexts({
      cross_support_won: ["论道支持", "你支持的{}旗开得胜，所得仙玉随信奉上。"],
      cross_boxes: ["论道宝箱", "一周的跨服论道已经结束，尚未开启的胜场宝箱随信奉上。"],
      cross_support_lost: ["论道支持", "你支持的{}惜败，支持所用仙玉如数退还。"],
    }),
    fairyroad84: "距离决战",
    fairyroad85: "决战进行",
    fairyroad86: "决战落幕",
  },
});
