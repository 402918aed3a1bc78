/*
 * Builds the content of a ranked duel mode of five dans: its map, switch, ticket, rewards,
 * pictures and wording. The list of dans drives most of it, and a dan's position there, counted
 * from 0 in the sums and from 1 in the written keys, sets its prizes, badge and name. Reordering
 * that list therefore moves all three together. The pieces are built as constants first and joined
 * in the export at the end.
 */
import { TipButton } from "@/core/goods/goodsKinds";
import { MODE_SWITCHES, RoadGoods, RoadJump, RoadMode } from "@/fairy/road/protocol";
import { danArt } from "@/pvp/danBattle/danArt";
import { DAN_JUMP, DAN_SCENE, DAN_TICKET, DAN_TICKET_KIND } from "@/pvp/danBattle/protocol";
import { DAN_RANKS, DAN_STEPS } from "@/pvp/danBattle/rules";
import type { Tone } from "../art/color";
import { badge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { ROAD_CHAPTER } from "../fairy/road/chapters";
import { roadMode } from "../fairy/road/roadMode";
import { points, prize } from "../guide/daily/prizes";
import { definePacks } from "../shop/definePacks";
import { mapContent } from "../world/maps/mapContent";
import { duelMap } from "./maps";

const DAN_MAP = 32_611;
/**
 * Each dan takes a block of ten ids from here and uses three of them: the first dan has 3261101 to
 * 3261103, the last 3261141 to 3261143. More than ten steps in a dan would run into the next
 * block.
 */
const FIRST_STEP = 3_261_101;
const { coin, essence, sigil, scripture } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

const DANS: readonly [name: string, tone: Tone][] = [
  ["凡尘段", "bronze"],
  ["灵台段", "silver"],
  ["金丹段", "gold"],
  ["化神段", "violet"],
  ["天尊段", "red"],
];
/** The last rank of each reward band. */
const BANDS = [1, 2, 3, 10, 24];
/** The ranks that earn something in each dan, once. */
const STEPS = [20, 10, 3];

/**
 * Fifteen packs, three for each dan. For the third dan (dan 2) and rank 10 (step 1), sontype is
 * 22, value1 is 3, and the prize is 70 coin, 4 scripture and 80 points.
 */
const steps = definePacks(
  DANS.flatMap((_, dan) =>
    STEPS.map((p2, step) => ({
      tid: FIRST_STEP + 10 * dan + step,
      mastype: DAN_STEPS,
      sontype: 10 * dan + step + 1,
      value1: dan + 1,
      p2,
      goods: prize(of(coin, 20 * (dan + 1) + 10 * step), of(scripture, 2 + dan), points(20 * (dan + 1 + step))),
    })),
  ),
);
/**
 * Coin falls with the band and rises with the dan: the first dan pays 60 for rank 1 and 20 for
 * ranks 11 to 24. The floor of 1 matters just there, where 4 - 4 + 0 would give no sigil. A
 * seventh band would bring the coin to zero.
 */
const bandGoods = (dan: number, band: number) =>
  prize(of(coin, (30 - 5 * band) * (dan + 2)), of(sigil, Math.max(1, 4 - band + dan)), of(essence, 4 * (dan + 1)));

const maps = mapContent(duelMap(DAN_MAP, DAN_SCENE, "登仙台"));
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.DanBattle], name: "段位赛", opens: atChapter(ROAD_CHAPTER + 8) },
]);
const ticket = defineGoods([
  {
    tid: DAN_TICKET,
    name: "段位战帖",
    qua: 4,
    desc: "使用后增加一次段位赛挑战次数。",
    p1: DAN_TICKET_KIND,
    p8: TipButton.Use,
    jumpid: String(RoadJump.Shop),
    art: goodsIcon("scroll-unfurled", "violet", { mark: "段" }),
  },
]);

/**
 * The preview keys join dan and band, from 386_1_1 to 386_5_5, so they must keep step with the
 * band ends joined in RANK_70. The literal 32611 in the time table is the same number as the map
 * id.
 */
export default defineContent(maps, functions, ticket, steps, {
  tables: {
    // The day's fights are renewed at midnight.
    modeltimetemp: { 32611: { id: 32611, jumpId: DAN_JUMP, openTime: 0 } },
    previewtemp: Object.fromEntries(
      DANS.flatMap((_, dan) => BANDS.map((_end, band) => [`386_${dan + 1}_${band + 1}`, bandGoods(dan, band)])),
    ),
  },
  staticData: { DAN_BATTLE: DAN_MAP },
  config: {
    RANK_70: BANDS.join(),
    LEVEL_BATTLE_GOD_WAR: DAN_RANKS.map((_, dan) => (dan === DAN_RANKS.length - 1 ? 1 : 0)).join(),
    PVP_DAN_BATTLE: "8",
    DAN_BATTLE_BUY: inOrder({ forSale: 8, price: 25 }),
  },
  files: {
    ...Object.fromEntries(DANS.map(([, tone], dan) => [danArt.getLevelBattle(dan + 1), badge("command-token", tone)])),
    ...roadMode(RoadMode.DanBattle, "段位赛", "逐段登阶，直上天尊", ["stairs", "violet"]),
  },
  images: pageScenery({ dan_battle: ["mystic", 0.4, "terrace"] }),
  json: { output: { [DAN_JUMP]: "段位赛" } },
  texts: {
    ...Object.fromEntries(DANS.map(([name], dan) => [`danbattle04_${dan + 1}`, name])),
    danbattle01: "在{}战胜了<font color=#f5c65a>{}</font>，名次上升<font color=#41ff28>{}</font>",
    danbattle02: "在{}与<font color=#f5c65a>{}</font>交手，名次不变",
    danbattle03: "在{}败给了<font color=#f5c65a>{}</font>，名次下降<font color=#ff2d2d>{}</font>",
    danbattle07: "战胜榜首即可晋升下一段位",
    danbattle10: "对手的名次已有变化，请重新选择",
    danbattle11: "我的段位",
    danbattle12: "提升战力",
    danbattle14: "你已是榜首",
    danbattle15: "对手正在交战，请稍候",
    danbattle17: "恭贺仙友升至<font color=#f5c65a>{}</font>第<font color=#41ff28>{}</font>名！",
    danbattle18: "VIP{}可越级挑战榜首",
    danbattle19: "在{}达到前{}名",
    danbattle_first: "挑战榜首",
    danbattle_summit: "已登绝顶之段，战胜对手即可夺其名次",
    danbattle_held: "绝顶榜首已在你手，坐待群雄来战",
    danbattle_rewards: "本段榜首奖励",
    family296: "本周结算：{}",
  },
});
