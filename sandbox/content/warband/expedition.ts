/*
 * Builds the band expedition: its chapters with their bosses, the rewards for layers and ranks,
 * the pass for a further challenge, and the page's art and texts. CHAPTERS is the source:
 * bossCamps turns it into camp rows, which are then given their own names and numbers before
 * export. Rewards, map ids and sceneries are matched to a chapter by position alone, so a chapter
 * inserted in the middle shifts all that follow.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { TipButton } from "@/core/goods/goodsKinds";
import { CampType } from "@/pve/campaign/camps";
import { BEAST_EXP, BEAST_SPEED_UP, SKIN_POINT } from "@/warband/beast/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import { EXPEDITION_PASS, EXPEDITION_PASS_KIND } from "@/warband/expedition/protocol";
import { EXPEDITION_REWARDS } from "@/warband/expedition/rules";
import { BAND_JUMP } from "@/warband/model/rules";
import type { Mood } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { points, prize, whetstones } from "../guide/daily/prizes";
import { bossCamps } from "../pve/bossCamps";
import { mailTexts } from "../social/mail/mailTexts";
import { BOSSES as B } from "../world/creatures/roster";
import { BAND_CHAPTER } from "./chapters";
import { BandHerb } from "./furnace";

/**
 * Maps are numbered on from here, so the five chapters take 32101 to 32105.
 */
const FIRST_MAP = 32_101;

/** The chapters: the chapter of the main road that opens each, pages and layers, and the bosses that take turns. */
const CHAPTERS = [
  { name: "雾隐古道", opens: BAND_CHAPTER, sp1: 2, sp2: 5, bosses: [B.toad, B.crane, B.panda, B.viper, B.boar] },
  { name: "赤沙荒原", opens: 40, sp1: 3, sp2: 4, bosses: [B.scorpion, B.sandSnake, B.general, B.buddha] },
  { name: "寒潭深谷", opens: 46, sp1: 3, sp2: 5, bosses: [B.iceCrab, B.turtle, B.leviathan, B.ape, B.wolf] },
  { name: "焚天火山", opens: 54, sp1: 3, sp2: 5, bosses: [B.magma, B.fireOx, B.torchDragon, B.blade, B.cauldron] },
  { name: "千菌秘境", opens: 64, sp1: 4, sp2: 4, bosses: [B.mushroom, B.mossTree, B.swampSnake, B.jellyfish] },
];

/** What the road of each chapter leads through. */
const LANDS: readonly Mood[] = ["forest", "dusk", "frost", "inferno", "mystic"];

const amount = (tid: number, count: number) => ({ tid, count });
/**
 * The camp's sp3 and the preview table both build the key here, which keeps a chapter tied to its
 * reward.
 */
const rewardKey = (chapter: number): string => `band_expedition_${chapter}`;

/**
 * Opens is taken out of the spread because it feeds two columns: for 40, conval is 40 and chapter
 * is 34. That chapter is only the input for bossCamps and is replaced below. The single tier is
 * the same for all chapters.
 */
const camps = bossCamps(
  CHAPTERS.map(({ opens, ...camp }, index) => ({
    ...camp,
    mapid: FIRST_MAP + index,
    type: CampType.WarBandExpedition,
    chapter: opens - 6,
    con: ConditionType.Chapter,
    conval: opens,
    sp3: rewardKey(index + 1),
    tiers: [[amount(BAND_TOKEN, 5), amount(BEAST_SPEED_UP, 600)]],
  })),
);
/**
 * Name and chapter follow the spread so that they replace what bossCamps set; chapter becomes 1 to
 * 5. Matching by index needs one row per chapter, in the order of CHAPTERS. Object.values lists
 * whole-number keys in rising order, which the rising map ids suit if the rows are keyed by them.
 */
const chapters = Object.values(camps.tables.camptemp).map((camp, index) => ({
  ...camp,
  name: CHAPTERS[index]?.name ?? "",
  chapter: index + 1,
}));

const goods = defineGoods([
  {
    tid: EXPEDITION_PASS,
    name: "远征战帖",
    qua: 5,
    desc: "使用后增加一次战队远征的挑战次数。",
    jumpid: String(BAND_JUMP),
    outsrc: "战队接力",
    p1: EXPEDITION_PASS_KIND,
    p8: TipButton.Use,
    art: goodsIcon("treasure-map", "jade"),
  },
]);

/**
 * The camp rows appear twice, in camps and again under camptemp, and the second version has to
 * win. Layer rewards grow with the chapter: the first gives 2, 2, a grass and 5 whetstones, the
 * third 4, 4, a moonstone and 15 whetstones. Rank rewards scale by size, from 150 points and 50
 * tokens for the first key to 30 and 10 for the sixth. LANDS must stay as long as CHAPTERS, or a
 * chapter lacks its scenery.
 */
export default defineContent(camps, goods, {
  tables: {
    camptemp: rowsBy("tid", chapters),
    previewtemp: {
      ...Object.fromEntries(
        CHAPTERS.map((_chapter, index) => [
          rewardKey(index + 1),
          prize(
            amount(BEAST_EXP, 2 + index),
            amount(SKIN_POINT, 2 + index),
            amount(index < 2 ? BandHerb.grass : BandHerb.moonstone, 1),
            whetstones(5 + 5 * index),
          ),
        ]),
      ),
      ...Object.fromEntries(
        [10, 8, 6, 4, 3, 2].map((size, index) => [
          `${EXPEDITION_REWARDS.preview}_${index + 1}`,
          prize(points(15 * size), amount(BAND_TOKEN, 5 * size), amount(BEAST_EXP, 3 * size)),
        ]),
      ),
    },
  },
  config: { FIGHT_TEAM_EXPED_CONFIGS: inOrder({ most: 10, forSale: 5, price: 50, aDay: 4, leastScore: 12 }) },
  images: pageScenery({
    band_expedition: ["forest", 0.4],
    ...Object.fromEntries(
      LANDS.map((mood, index): [string, [Mood, number]] => [`band_expedition_${index + 1}`, [mood, 0.4]]),
    ),
  }),
  texts: {
    band_expedition: "战队远征",
    band_expedition_rank: "远征榜",
    band_expedition_road: "征途",
    band_expedition_desc:
      "全队合力推进征途。队友击败的每一层，你都能领取奖励；领完一章，便可踏入下一章。每个赛季重启征途。",
    ...mailTexts({
      band_expedition: ["战队远征奖励", "征途尚有已通过的层数未领取奖励，特随信奉上。"],
    }),
    band_expedition_chapter: "第{}章 {}",
    band_expedition_layer: "第{}层",
    band_expedition_go: "前往",
    band_expedition_done: "已完成",
    band_expedition_passed: "已通过",
    band_expedition_locked: "领完前一章的奖励后开启",
    band_expedition_reward: "每层奖励",
    band_expedition_strength: "一战可造成约{}伤害，为此首领气血的<font color='#41ff28'>{}%</font>",
    sevenAct4: "领取奖励",
    bt110: "远征积分达到{}方可上榜",
    bt111: "本章各层均已通过",
    bt112: "请先领取已通过各层的奖励",
    bt306: "{}后开启",
  },
});
