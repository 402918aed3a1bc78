/*
 * Defines a draw paid for with tickets, whose prizes come in numbered steps. The table of grand
 * prizes sets how many steps there are: preview lists, preview keys and badges are made by walking
 * over it, so a new row extends all three. Two activities hand out tickets, and their finished
 * table then yields the links that the ticket item shows as its sources, which is why they are
 * defined before the goods. One opening chapter governs both the function and the ticket drop. The
 * default export gathers these parts with the texts, banners and scenery.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { GODS_BANNER, GODS_DRAW_JUMP, GODS_LUCK, GODS_TICKET } from "@/draw/godsSpace/protocol";
import { floorOddsKey } from "@/draw/shared/floors";
import { SourceJump } from "@/items/tips/protocol";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { SPACE_JUMP } from "@/pve/godsSpace/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { activitySources } from "../activity/activitySources";
import { calendar } from "../activity/calendar";
import { defineActivities } from "../activity/defineActivity";
import { itemOf } from "../advance/shared/RowBook";
import { palace } from "../art/emblems";
import { glow } from "../art/filters";
import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { raisedText } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { CLOTHES_GOLD, HOLY_WATER, weaponItem } from "../pve/godsPlane/materials";
import { olympusMode } from "../pve/godsPlane/olympusMode";
import { PLANE_CHAPTER } from "../pve/godsPlane/plane";
import { chests, gold, join, points } from "../shop/growthGoods";

/**
 * One chapter after the plane. The ticket drop multiplies this by the levels per chapter, so
 * moving it shifts the unlocking and the drop together.
 */
const OPENS_AT = PLANE_CHAPTER + 1;
/**
 * Spread into single characters and read at step - 1. It needs at least as many characters as
 * there are grand steps, or a badge would print "undefined".
 */
const NUMERALS = [..."一二三四五"];
/**
 * The side of the square badge, not the number of a step. Positions are shares of it: the centre
 * is at 100 and the lettering at 0.86 of 200, which is 172.
 */
const STEP = 200;

type Goods = readonly [tid: number, count: number];

/** Treasures of Athena's, step by step more of them, and one card that is found here early. */
const GRAND: readonly (readonly Goods[])[] = [
  [
    [weaponItem(1), 10],
    [CLOTHES_GOLD, 100],
    [weaponItem(2), 10],
    [itemOf(320, 4), 1],
  ],
  [
    [weaponItem(3), 10],
    [HOLY_WATER, 60],
    [weaponItem(4), 10],
    [itemOf(320, 5), 1],
  ],
  [
    [weaponItem(5), 12],
    [CLOTHES_GOLD, 200],
    [weaponItem(6), 12],
    [itemOf(320, 7), 1],
  ],
  [
    [weaponItem(1), 20],
    [HOLY_WATER, 120],
    [weaponItem(3), 20],
    [itemOf(320, 8), 1],
  ],
  [
    [weaponItem(5), 25],
    [CLOTHES_GOLD, 400],
    [weaponItem(6), 25],
    [itemOf(320, 9), 1],
  ],
];
/**
 * Steps count from 1 here, while the callers hold an index from 0 and add one. Step 3 gives weapon
 * items 3 and 4, 8 of the clothes gold, 5 holy water, 60 points and 150,000 gold. Step 5 already
 * reaches weapon item 6, so a sixth step would need a seventh.
 */
const ordinary = (step: number): readonly Goods[] => [
  [weaponItem(step), 1],
  [CLOTHES_GOLD, 5 + step],
  [HOLY_WATER, 2 + step],
  [weaponItem(step + 1), 1],
  [Currency.point, 20 * step],
  [Currency.gold, 50_000 * step],
];
/**
 * Turns the compact pairs into the objects that the formatter takes.
 */
const list = (goods: readonly Goods[]) => formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
const tickets = (count: number) => `${GODS_TICKET},${count}`;

const functions = defineFunctions([{ id: PlaneSwitch.GodsSpaceDraw, name: "诸神宝库", opens: atChapter(OPENS_AT) }]);

/**
 * Rewards follow the position of a tier, not its amount. The fourth charge tier, 198, has index 3
 * and brings 12 tickets, chests(4) and points(80); a tier added past the end of the ticket list
 * falls back to one ticket. In the second activity the target of 60 has index 2 and brings 5
 * tickets, 15 holy water and 300,000 gold.
 */
const activities = defineActivities([
  {
    type: ActivityType.GodsDrawCharge,
    schedule: calendar.godsTreasure,
    restType: 1,
    describe: "宝库日充",
    art: ["coins", "gold"],
    tiers: [
      [6, 0],
      [30, 0],
      [98, 0],
      [198, 30],
      [328, 98],
    ].map(([p1 = 0, p2], index) => ({
      title: "",
      p1,
      p2,
      rewards: join(tickets([1, 3, 8, 12, 25][index] ?? 1), chests(1 + index), points(20 * (index + 1))),
    })),
  },
  {
    type: ActivityType.GodsDrawTreasure,
    schedule: calendar.godsTreasure,
    describe: "宝库寻宝",
    art: [palace, "violet"],
    tiers: [10, 30, 60, 100, 160].map((target, index) => ({
      title: `累计抽取诸神宝库${target}次`,
      target,
      rewards: join(tickets(1 + 2 * index), `${HOLY_WATER},${5 * (index + 1)}`, gold(100_000 * (index + 1))),
    })),
  },
]);

/**
 * Reads the table that the activities have just produced, so it must come after them. Its jump
 * goes into the ticket below, its links into the export.
 */
const sources = activitySources(GODS_TICKET, activities.tables.funnytemp);
const goods = defineGoods([
  {
    tid: GODS_TICKET,
    name: "神谕金币",
    qua: 6,
    desc: "众神以此落子，可在诸神宝库中抽取一次。",
    jumpid: [SourceJump.Road, SPACE_JUMP, sources.jumpid].join(),
    fucjumpid: GODS_DRAW_JUMP,
    art: goodsIcon("coins", "gold", { precious: true }),
  },
]);

/** The camps and achievements give them only once. */
const drops: DropTemp[] = [{ id: 33182, fromLevel: OPENS_AT * LEVELS_PER_CHAPTER, chance: 4, goods: [GODS_TICKET] }];

/** The temple of a step, brighter from step to step. */
const badge = (step: number) =>
  picture(STEP, STEP, () => [
    rays(STEP / 2, STEP / 2, STEP / 2, 0xffe2a0, 10 + 2 * step),
    circle(STEP / 2, STEP / 2, STEP / 2, { fill: halo(0xe0a850, 0.35 + 0.1 * step) }),
    glow(0xfff2cc, 6, emblem(palace, STEP / 2, STEP / 2, 128, "gold")),
    raisedText(`${NUMERALS[step - 1]}阶`, STEP / 2, STEP * 0.86, "gold", { size: 30, font: "heavySerif" }),
  ]);

/**
 * The preview keys are written twice, once joined in lucktemp as
 * "gsd_grand_1,gsd_plain_1|gsd_grand_2,…" and once as the keys of previewtemp. Both must keep the
 * same prefix and count from 1, or a step would point at a list that does not exist. Ten draws
 * cost ten tickets, with no discount.
 */
export default defineContent(functions, goods, activities, sources.links, {
  tables: {
    droptemp: rowsBy("id", drops),
    lucktemp: {
      [GODS_LUCK]: {
        type: GODS_LUCK,
        cost1: `1,${GODS_TICKET},1|10,${GODS_TICKET},10`,
        preview: GRAND.map((_, index) => `gsd_grand_${index + 1},gsd_plain_${index + 1}`).join("|"),
      },
    },
    previewtemp: Object.fromEntries(
      GRAND.flatMap((step, index) => [
        [`gsd_grand_${index + 1}`, list(step)],
        [`gsd_plain_${index + 1}`, list(ordinary(index + 1))],
      ]),
    ),
  },
  config: { [floorOddsKey(GODS_LUCK)]: "35,35", VETERAN_GODS_DRAW_GOODS: tickets(45) },
  files: {
    ...olympusMode(OlympusMode.Draw, "诸神宝库", ["open-treasure-chest", "gold"]),
    [IconManager.getBannerImg(GODS_BANNER.charge)]: banner("宝库日充", "coins", "gold", {
      subtitle: "每日有礼，神谕随行",
    }),
    [IconManager.getBannerImg(GODS_BANNER.treasure)]: banner("宝库寻宝", palace, "violet", {
      subtitle: "宝库常开，礼上加礼",
    }),
  },
  images: pageScenery({ gods_draw: ["inferno", 0.45, "terrace"] }),
  sheets: {
    godsdraw: {
      group: "GodsSpaceDrawFrame",
      frames: {
        ...Object.fromEntries(GRAND.map((_, index) => [`gsd_step_${index + 1}`, badge(index + 1)])),
        gsd_preview: goodsIcon("scroll-unfurled", "violet"),
      },
    },
  },
  json: { output: { [GODS_DRAW_JUMP]: "诸神宝库" } },
  texts: {
    gods_draw: "诸神宝库",
    gods_draw_tab: "宝库",
    gods_space_1: "第{}阶",
    gods_space_2: "本轮已抽取<font color=#41ff28>{}</font>次",
  },
});
