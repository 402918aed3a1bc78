/*
 * Defines the arena: its duel map, the switch that opens it, the one-time prizes for a best place,
 * the prizes for the final ranking, and its page. Two ladders of prizes must not be confused:
 * TIERS become packs, claimed by reaching a place, while PLACES go into the preview table by rank.
 * Both are numbered by position.
 */
import { IconManager } from "@/core/resources/IconManager";
import { MODE_SWITCHES, RoadGoods, RoadMode } from "@/fairy/road/protocol";
import { ARENA_JUMP, ARENA_SCENE } from "@/pvp/arena/protocol";
import { ARENA_FIGHT_GOODS, ARENA_RANK_REWARDS, ARENA_TIERS, TIER_BANNER } from "@/pvp/arena/rules";
import { banner } from "../art/recipes/banner";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { ROAD_CHAPTER } from "../fairy/road/chapters";
import { roadMode } from "../fairy/road/roadMode";
import { gold, points, prize } from "../guide/daily/prizes";
import { definePacks } from "../shop/definePacks";
import { mapContent } from "../world/maps/mapContent";
import { duelMap } from "./maps";

const ARENA_MAP = 32_601;
/**
 * The map's number with two digits added. The seven tiers take 3,260,101 to 3,260,107.
 */
const FIRST_TIER = 3_260_101;
const { coin, incense, essence, sigil, scripture } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

/** By best place. */
const TIERS: readonly [place: number, goods: string][] = [
  [120, prize(of(incense, 20), points(20))],
  [60, prize(of(essence, 10), points(40))],
  [30, prize(of(coin, 30), of(scripture, 5), points(60))],
  [10, prize(of(coin, 60), of(sigil, 2), points(100))],
  [5, prize(of(coin, 100), of(sigil, 4), points(200))],
  [3, prize(of(coin, 150), of(sigil, 6), points(300))],
  [1, prize(of(coin, 240), of(sigil, 10), points(500))],
];
/**
 * One entry for each rank, from the first to the sixth. The key ends in the rank itself, so an
 * entry put in between moves all those below it.
 */
const PLACES = [
  prize(of(coin, 160), of(sigil, 8), points(400)),
  prize(of(coin, 120), of(sigil, 6), points(300)),
  prize(of(coin, 90), of(sigil, 4), points(220)),
  prize(of(coin, 60), of(sigil, 2), points(140)),
  prize(of(coin, 40), of(sigil, 1), points(80)),
  prize(of(coin, 20), points(30)),
];

const maps = mapContent(duelMap(ARENA_MAP, ARENA_SCENE, "问剑擂台"));
/**
 * Opens one chapter after the road that it belongs to.
 */
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.Arena], name: "竞技场", opens: atChapter(ROAD_CHAPTER + 1) },
]);
/**
 * Tiers run from the easiest place to the hardest, so `sontype` 1 asks for place 120 and `sontype`
 * 7 for the first. Numbers follow the position: a new tier in the middle would give later prizes
 * the numbers of others.
 */
const tiers = definePacks(
  TIERS.map(([value1, goods], index) => ({
    tid: FIRST_TIER + index,
    mastype: ARENA_TIERS,
    sontype: index + 1,
    value1,
    goods,
  })),
);

/**
 * The time row repeats ARENA_MAP as a literal, both as key and as `id`, so a change of the map's
 * number has to be made there too. Of the two prizes for a fight, `_1` is the richer, with essence
 * and four times the coins of `_2`. Ten more fights are for sale, at 20 each.
 */
export default defineContent(maps, functions, tiers, {
  tables: {
    // The day's fights are renewed at midnight.
    modeltimetemp: { 32601: { id: 32601, jumpId: ARENA_JUMP, openTime: 0 } },
    previewtemp: {
      ...Object.fromEntries(PLACES.map((goods, index) => [`${ARENA_RANK_REWARDS.preview}_${index + 1}`, goods])),
      [`${ARENA_FIGHT_GOODS}_1`]: prize(of(coin, 4), of(essence, 1), gold(20_000)),
      [`${ARENA_FIGHT_GOODS}_2`]: prize(of(coin, 1), gold(5000)),
    },
  },
  staticData: { ARENA_MAP_ID: ARENA_MAP },
  config: { ARENA_COUNT_COND: "10", ARENA_BUY: inOrder({ forSale: 10, price: 20 }) },
  files: {
    [IconManager.getBannerImg(TIER_BANNER)]: banner("擂台扬名", "crossed-swords", "red", {
      subtitle: "名次越高，赏赐越丰",
    }),
    ...roadMode(RoadMode.Arena, "竞技场", "擂台问剑，一周一争锋", ["crossed-swords", "red"]),
  },
  images: pageScenery({ arena: ["inferno", 0.4, "terrace"] }),
  json: { output: { [ARENA_JUMP]: "竞技场" } },
  texts: {
    arena32: "竞技场",
    arena_week: "竞技周榜",
    arena_ends_in: "赛季剩余",
    arena_season_ends: "本周赛季剩余：{}",
    arena_first: "擂主",
    arena_points: "积分 {}",
    arena_best: "历史最高名次：<font color=#f5c65a>{}</font>",
    arena33: "名次达到前{}名<font color={}>（{}/{}）</font>",
    southrelic28: "挑战次数不足",
    danbattle20: "名次奖励",
    harry11: "战力",
  },
});
