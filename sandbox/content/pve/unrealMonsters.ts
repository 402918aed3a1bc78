/*
 * Builds the three camps of the unreal monsters and all that goes with them: switches, lucky
 * counts, the hours of the rare ones, and the packs that reward the stars of a soul body. Camps
 * and packs are both lists turned into rows, whose numbers come from each entry's position, so new
 * entries belong at the end. The pieces of a body link the two halves: camps hand them out, and
 * packs are earned by the same bodies' stars.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { pieceId } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { CampType } from "@/pve/campaign/camps";
import { UnrealEffect } from "@/pve/unrealMonster/effects";
import {
  FEEDBACK_BANNER,
  FEEDBACK_SWITCH,
  RARE_SWITCH,
  UNREAL_LUCK,
  UNREAL_PACKS,
  UNREAL_SWITCH,
} from "@/pve/unrealMonster/protocol";
import { SoulType } from "@/role/soul/protocol";
import { aura } from "../art/effects/aura";
import { borderSweep } from "../art/effects/borderSweep";
import { banner } from "../art/recipes/banner";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atLevel, atVip, privilegeRows } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";
import { points } from "../guide/daily/prizes";
import { bodyParts, FORCE_DUST, FUSE_STONE } from "../role/soul/supplies";
import { definePacks } from "../shop/definePacks";
import { effectSheets } from "../widgets/effects/effectSheets";
import { motes } from "../widgets/effects/lights";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { OTHERS, OWNER, rewardTitles } from "./rewardTitles";

const FIRST_MAP = 31130;
const OPENS_AT = 74;
/**
 * In seconds. The hours of RARE_COMES are multiplied by it, so that 28, 36 and 41 mean 14:00,
 * 18:00 and 20:30, and it is also how long each visit lasts. The config therefore reads
 * "50400,1800|64800,1800|73800,1800".
 */
const HALF_HOUR = 1800;
/** In half hours of the day. */
const RARE_COMES = [28, 36, 41];

/**
 * One piece of a body's equipment at the given grade. A slot that the body lacks falls back to
 * part 0, so a wrong slot raises no error here.
 */
const piece = (body: number, slot: number, grade: number) => ({
  tid: pieceId(bodyParts(body)[slot] ?? 0, grade),
  count: 1,
});
/**
 * Packs rows into one string, with commas within a row and bars between rows: [[5, 1, 40], [6, 3,
 * 30]] becomes "5,1,40|6,3,30".
 */
const lots = (...rows: (readonly [tid: number, count: number, price: number])[]) =>
  rows.map((row) => row.join(",")).join("|");

/**
 * The order counts: a camp's position sets its map number and the slots of the pieces that it
 * gives. A camp without a `type` is an ordinary one.
 */
const CAMPS = [
  { name: "幻月幽境", chapter: OPENS_AT, bosses: [B.hare, B.lantern], rare: B.starFox, body: 1 },
  { name: "幻海迷津", chapter: OPENS_AT + 5, bosses: [B.crab, B.floodDragon], rare: B.prism, body: 2 },
  {
    name: "幻天战场",
    chapter: OPENS_AT + 3,
    bosses: [B.goldenGuard, B.goldenLion],
    rare: B.whiteDragon,
    body: 2,
    type: CampType.GuildUnrealMonster,
  },
];

/**
 * `body`, `chapter` and `type` are taken out first, so that the spread at the end adds just the
 * name, the bosses and the rare one. The slots follow from the position: the second camp, at index
 * 1, gives slot 1 as a prize and as a lot of grade 3, and slot 4 as a lot of grade 2. A body must
 * therefore have at least six parts for three camps.
 */
const camps = bossCamps(
  CAMPS.map(({ body, chapter, type = CampType.UnrealMonster, ...camp }, index) => ({
    mapid: FIRST_MAP + index,
    type,
    chapter,
    lifeScale: 4,
    con: ConditionType.Chapter,
    conval: chapter,
    sp2: lots([FUSE_STONE, 20, 10]),
    sp3: lots(
      [piece(body, index, 3).tid, 1, 40],
      [piece(body, index + 3, 2).tid, 1, 20],
      [SampleGoods.treasureChest, 3, 30],
    ),
    tiers: [
      bossPrize(chapter, 2, piece(body, index, 1), { tid: FORCE_DUST, count: 40 }),
      bossPrize(chapter, 1.4, { tid: FORCE_DUST, count: 25 }),
      bossPrize(chapter, 1, { tid: FORCE_DUST, count: 15 }),
    ],
    ...camp,
  })),
);

/**
 * All three open with the first camp. The later camps still hold their own chapters, 79 and 77,
 * through `conval`.
 */
const functions = defineFunctions([
  { id: UNREAL_SWITCH, name: "幻魔营", opens: atChapter(OPENS_AT) },
  { id: RARE_SWITCH, name: "稀有幻魔", opens: atChapter(OPENS_AT) },
  { id: FEEDBACK_SWITCH, name: "魂体成就", opens: atChapter(OPENS_AT) },
]);

/**
 * The stars listed are those that have packs. PRICES is indexed by star, so its leading 0 only
 * fills the place of a star that does not occur.
 */
const BODIES = [
  { body: 1, name: "青龙", stars: [1, 2, 3, 4, 5] },
  { body: 2, name: "九尾", stars: [1, 3, 5] },
];
/** By star, what the pack that can be bought costs. */
const PRICES = [0, 60, 98, 128, 180, 240];

/**
 * The bodies are flattened before they are numbered, so `index` runs on through both, from 0 to 7,
 * and no two stars share a number.
 */
const packs = definePacks(
  BODIES.flatMap(({ body, name, stars }) => stars.map((star) => ({ body, name, star }))).flatMap(
    ({ body, name, star }, index) => {
      // What the two packs of a star have in common. The braces in `desc` are a hole that is left
      // open, not part of the template.
      const pack = {
        mastype: UNREAL_PACKS,
        sontype: body,
        p3: index + 1,
        p4: String(upgradeId(SoulType.body, body, 1)),
        value1: star,
        desc: `${name}魂体星级{}`,
      };
      // The free pack takes this number and the bought one the number 100 above it, which keeps
      // the two runs apart for up to a hundred stars.
      const tid = UNREAL_PACKS * 1000 + index;
      // Three stars of the second body have index 6: the free pack holds 30 fuse stones and 60
      // points, while the other costs 128 and holds 90 stones, 600 dust and 3 chests.
      return [
        { ...pack, tid, goods: formatGoodsList([{ tid: FUSE_STONE, count: 10 * star }, points(20 * star)]) },
        {
          ...pack,
          tid: tid + 100,
          buytype: Currency.point,
          price: PRICES[star],
          goods: formatGoodsList([
            { tid: FUSE_STONE, count: 30 * star },
            { tid: FORCE_DUST, count: 200 * star },
            { tid: SampleGoods.treasureChest, count: star },
          ]),
        },
      ];
    },
  ),
);

export default defineContent(camps, functions, packs, {
  tables: {
    privilegetemp: privilegeRows(UNREAL_LUCK.masterType, UNREAL_LUCK.sonType, [
      { ...allOf(atLevel(1)), reward: 1 },
      { ...allOf(atVip(6)), reward: 2 },
    ]),
  },
  files: {
    [IconManager.getBannerImg(FEEDBACK_BANNER)]: banner("魂体成就", "spark-spirit", "jade", {
      subtitle: "猎幻魔，炼魂体，星星有礼",
    }),
  },
  config: { UNREAL_MONSTER_TIME: RARE_COMES.map((slot) => `${slot * HALF_HOUR},${HALF_HOUR}`).join("|") },
  animations: effectSheets({
    [UnrealEffect.UNREAL_CAMP_EFF1]: { ftime: 90, layers: [aura("violet", { size: 300 }), motes("pink", 260)] },
    [UnrealEffect.UNREAL_CAMP_EFF2]: borderSweep("violet", { width: 68, radius: 12 }),
    [UnrealEffect.YSRQ]: { ftime: 90, layers: [aura("violet", { size: 260 })] },
  }),
  images: pageScenery({ unreal_feedback: ["night", 0.65, "hall"], unreal_camps: ["mystic", 0.65, "grotto"] }),
  json: {
    desc: {
      UNREAL_MONSTER: [
        "幻魔营只对仙盟成员开放，击败一只幻魔消耗两枚镇魔令，获得魂体装备与精粹；令牌不足时没有战利品。",
        "在有争夺标记的战场，各仙盟争夺幻魔，击败归属者即可夺取，战利品的大份归归属者。",
        "稀有幻魔每日现身三次，每次半个小时。它的珍藏归归属者所在的仙盟竞拍，普通幻魔偶尔也会留下珍藏；仙盟每击败五只，至少得一次。",
        "与道友组队，每人可增加战利品；同盟道友加倍计算。",
        "幻魔营每日另有幸运次数，先于魔窟的幸运次数使用，用掉一次时战利品翻倍。",
      ].join("\n"),
    },
  },
  texts: {
    ...rewardTitles([CampType.GuildUnrealMonster], OWNER, "", OTHERS),
    unreal_tab: "幻魔",
    unreal_guilds: "盟",
    unreal_feedback: "魂体成就",
    unreal_luck: "幻魔营另有{}次\n幸运时战利品翻倍",
    unreal_rare_comes: "稀有幻魔{}后降临",
    unreal_rare_leaves: "稀有幻魔{}后离去",
    unreal_treasure: "本盟夺得幻魔珍藏，已送往竞拍",
    unreal_hunt: "仙盟珍藏 {}/{}",
    unreal_rare_lots: "击败它的仙盟可竞拍",
    campaign129: "镇魔令不足，击败幻魔将没有战利品，是否仍要进入？",
  },
});
