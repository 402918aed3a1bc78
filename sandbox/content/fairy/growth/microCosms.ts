/*
 * Builds the content for six small worlds and the great world above them: rows, ball pictures,
 * three upgrade items, effects and texts. The loop over COSMS gives each small world a grade row
 * and a step row; the great world is then added by hand with a single row of 10 steps. Both parts
 * write to the same RowBook and share the list of step numbers, and the default export reads the
 * book last.
 */
import { sequence } from "@/core/utils/lists";
import { CosmEffect, growthIcons } from "@/fairy/finding/growth/growthArt";
import { BIG_COSM } from "@/fairy/finding/growth/protocol";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import { aura } from "../../art/effects/aura";
import { sparkle } from "../../art/effects/sparkle";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { prize } from "../../guide/daily/prizes";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { type World, worldBall } from "./art/worldBall";
import { addPassive, type Passive, passiveAttrs } from "./passives";
import { growthGoods, supplyLinks } from "./supplies";

const STEPS = 10;
const GRADES = 10 * STEPS;
/**
 * Maps three tracks to their item ids. The cast is needed because map returns a plain array and
 * loses the knowledge that there are exactly three entries.
 */
const [BREATH, STONE, CORE] = [FairyTrack.MicroCosms, FairyTrack.MicroCosmSteps, FairyTrack.BigMicroCosm].map((track) =>
  itemOf(track),
) as [number, number, number];

/**
 * The position plus one numbers the rows, the ball picture and the ff_45 text of a world, so
 * moving an entry changes all of them together. The description goes to those texts and not into a
 * table row.
 */
const COSMS: readonly { name: string; world: World; desc: string; skill: Passive }[] = [
  {
    name: "炎狱界",
    world: { tone: "red", land: "fire" },
    desc: "地火奔涌，熔岩为海，炼尽凡尘。",
    skill: { name: "炎狱", art: ["volcano", "red"], words: "攻击提升{}", attr: "atk", perLevel: 200 },
  },
  {
    name: "沧溟界",
    world: { tone: "blue", land: "sea" },
    desc: "万顷碧波之下，潮声亘古不息。",
    skill: { name: "沧溟", art: ["big-wave", "blue"], words: "生命提升{}", attr: "hp", perLevel: 4000 },
  },
  {
    name: "青木界",
    world: { tone: "green", land: "tree" },
    desc: "一木成林，枝叶撑起整片天穹。",
    skill: { name: "青木", art: ["tree-growth", "green"], words: "防御提升{}", attr: "def", perLevel: 100 },
  },
  {
    name: "流沙界",
    world: { tone: "bronze", land: "dunes" },
    desc: "黄沙掩埋旧日神国，风中犹有钟鸣。",
    skill: { name: "流沙", art: ["sandstorm", "bronze"], words: "格挡提升{}", attr: "block", perLevel: 80 },
  },
  {
    name: "雷泽界",
    world: { tone: "violet", land: "storm" },
    desc: "雷云终年不散，电光照见万古。",
    skill: { name: "雷泽", art: ["lightning-storm", "violet"], words: "暴击提升{}", attr: "crit", perLevel: 80 },
  },
  {
    name: "星环界",
    world: { tone: "cyan", land: "peaks", ringed: true },
    desc: "碎星成环，静静绕着寒冷的霞光。",
    skill: { name: "星环", art: ["star-wheel", "cyan"], words: "命中提升{}", attr: "hit", perLevel: 80 },
  },
];

const BIG_SKILL: Passive = {
  name: "万界归一",
  art: ["galaxy", "gold"],
  words: "诸界之力汇于一身，造成的伤害提升{}",
  attr: "dmgup",
  perLevel: 20,
  isRate: true,
};

/** Where stars glitter behind the ring. */
const STAR_PLACES = [
  [-170, -90],
  [-60, -150],
  [90, -120],
  [190, -40],
  [120, 110],
  [-130, 100],
] as const;

const book = new RowBook();
/**
 * Shared by the six step rows and the great world's row, so their records cover the same levels, 1
 * to 10.
 */
const steps = sequence(STEPS, 1);

for (const [index, { name, world, skill }] of COSMS.entries()) {
  const sonType = index + 1;
  const small = { masType: FairyTrack.MicroCosms, sonType };
  const step = { masType: FairyTrack.MicroCosmSteps, sonType };
  // All small worlds grow alike: the base is 10 a grade and reaches 1000 at grade 100. What sets
  // them apart is the skill on the step row.
  book.addRow({
    ...small,
    name,
    sort: sonType,
    maxgrade: GRADES,
    cost: `${BREATH},1`,
    attrid: book.addAttrs(
      small,
      sequence(GRADES, 1).map((grade) => basicAttrs(10 * grade)),
    ),
  });
  // The skill, its attributes and the god_force go by step, not by grade. Step 10 gives a
  // god_force of 30. Two separate costs are set, both paid in the same item.
  book.addRow({
    ...step,
    name,
    maxgrade: STEPS,
    cost: `${STONE},3`,
    cost2: `${STONE},2`,
    skillid: addPassive(book, step, skill, STEPS),
    attrid: book.addAttrs(
      step,
      steps.map((level) => ({ ...passiveAttrs(skill, level), god_force: 3 * level })),
    ),
  });
  // The first key part tells small balls from the great one, and the size of 150 against 220 sets
  // them apart on screen.
  book.files[growthIcons.getMicroCosmBall(FairyTrack.MicroCosms, sonType)] = worldBall(world, 150);
}

const big = { masType: FairyTrack.BigMicroCosm, sonType: BIG_COSM };
// One row does the work of the two that a small world has: a record joins base attributes, skill
// attributes and god_force. At step 10 these are a base of 4000 and a god_force of 150. The prize
// in p6 is made of items from two other tracks, three of each.
book.addRow({
  ...big,
  name: "太初大世界",
  maxgrade: STEPS,
  cost: `${CORE},5`,
  skillid: addPassive(book, big, BIG_SKILL, STEPS),
  attrid: book.addAttrs(
    big,
    steps.map((level) => ({ ...basicAttrs(400 * level), ...passiveAttrs(BIG_SKILL, level), god_force: 15 * level })),
  ),
  p2: 1,
  p3: 8,
  p6: prize({ tid: itemOf(FairyTrack.Dragons), count: 3 }, { tid: itemOf(FairyTrack.TenBodies), count: 3 }),
});
book.files[growthIcons.getMicroCosmBall(FairyTrack.BigMicroCosm, BIG_COSM)] = worldBall(
  { tone: "gold", land: "peaks" },
  220,
);

/**
 * Holds what the three items have in common. The surplus follows from the quality: 4 for quality
 * 5, 8 for 6 and 12 for 7. Of the art tuple, sign and tone are used, and the options are set here
 * so that each icon is drawn as precious.
 */
const item = (tid: number, name: string, qua: number, desc: string, art: Parameters<typeof goodsIcon>) => ({
  tid,
  name,
  qua,
  desc,
  surplus: 4 * (qua - 4),
  ...supplyLinks(Fairy.MicroCosms),
  outsrc: "挂机",
  art: goodsIcon(art[0], art[1], { precious: true }),
});
const goods = defineGoods([
  item(BREATH, "太初清气", 5, "天地未分时的一缕气息，滋养小世界生长。", ["smoking-orb", "violet"]),
  item(STONE, "界源石", 6, "小世界开辟与突破时的基石。", ["planet-core", "cyan"]),
  item(CORE, "太初之核", 7, "太初大世界的核心碎片。", ["unstable-orb", "gold"]),
]);

/**
 * The star effect puts one sparkle layer at each of the six places, while the ball effect is a
 * single aura. All three items are listed under the small worlds' track in the drop table, the
 * great world's core included.
 */
export default defineContent(book.content, goods, {
  tables: {
    droptemp: growthGoods(FairyTrack.MicroCosms, [BREATH, STONE, CORE]),
  },
  config: { VETERAN_COSM_GOODS: `${BREATH},100|${STONE},60|${CORE},60` },
  animations: effectSheets({
    [CosmEffect.stars]: { ftime: 90, layers: STAR_PLACES.map(([x, y]) => ({ frames: sparkle("violet"), x, y })) },
    [CosmEffect.bigBall]: { ftime: 90, layers: [aura("gold", { size: 200 })] },
  }),
  images: pageScenery({ fairy_cosms: ["mystic", 0.5] }),
  texts: {
    ff_tab_cosms: "小世界",
    ff_39: "挂机产出 {}",
    ff_40: "小世界总属性",
    ff_41: "{}重天赋",
    ff_42: "需六方小世界均达到{}重",
    ff_43: "小世界产出",
    ff_44: "尚未激活，激活后将持续产出珍材",
    ...Object.fromEntries(COSMS.map(({ desc }, index) => [`ff_45_${index + 1}`, desc])),
    ff_46: "六方小世界拱卫太初，诸界同进，大世界方可突破",
    ff_47: "停止旋转",
    ff_cosm_hour: "每小时产出",
    ff_cosm_ready: "已积累产出",
  },
});
