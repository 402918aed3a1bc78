/*
 * Sets up the furnace: the materials that are refined, the goods that speed it up or build up
 * towards its lottery, its slots and privileges, and the art and texts of its page. `MATERIALS` is
 * the centre of it, as goods, drops, contents, names and gifts are all derived from that one list.
 * A material points through `p9` to the row of `previewtemp` that says what it yields. Refining it
 * counts essence towards the lottery, which has a row of its own in the same table.
 */
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { HOLES } from "@/items/forging/gemRules";
import { ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP, REFINING_SWITCH, RefiningGoods, SPEED_UP_ICON } from "@/items/refining/protocol";
import { RefiningEffect } from "@/items/refining/refiningArt";
import { RefiningPrivilege } from "@/items/refining/rules";
import { SourceJump } from "@/items/tips/protocol";
import type { DropTemp } from "@/world/drops/rules";
import { aura } from "../../art/effects/aura";
import { flame } from "../../art/effects/flame";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageTitle } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { ForgingGoods, gemId } from "../forging/goods";
import { cave, furnace, litSeat, orb, orbGlass, plus, seat } from "./pictures";

export const RefiningMaterial = { small: 300230851, great: 300230852, king: 300230853, ancient: 300230854 };

/**
 * Used for the opening of the furnace and for its first three slots, so there is room to refine
 * from the start.
 */
const OPENS_AT = 9;
/** After the main task that introduces the furnace, whose guide needs a spirit that refines quickly. */
const FALL_FROM_LEVEL = 18;
/**
 * The key follows those of the four materials, 30851 to 30854. A fifth material would also get
 * 30855, so the lottery would have to move first. At a cost of 40, twenty of the smallest material
 * fill it, or two of the ancient one.
 */
const LOTTERY = { cost: 40, key: 30855 };
const { whetstone, evolutionStone } = ForgingGoods;
/**
 * Lets the contents below be written as short pairs of goods id and count.
 */
const list = (...goods: [tid: number, count: number][]) =>
  formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
/**
 * Returns such a pair: `gem(3, 2)` is a single gem of grade 2 for the third hole.
 */
const gem = (hole: number, grade: number, count = 1): [number, number] => [gemId(hole, grade), count];

/** `chance` is per thousand kills, and `essence` counts towards the lottery. */
const MATERIALS = [
  {
    tid: RefiningMaterial.small,
    name: "小妖残魄",
    art: goodsIcon("spark-spirit", "green"),
    minutes: 2,
    essence: 2,
    chance: 14,
    yields: list([Currency.gold, 1000], [whetstone, 3]),
  },
  {
    tid: RefiningMaterial.great,
    name: "大妖精魄",
    art: goodsIcon("fox-head", "blue"),
    minutes: 10,
    essence: 5,
    chance: 5,
    yields: list([Currency.gold, 4000], [whetstone, 8], gem(1, 1), gem(2, 1)),
  },
  {
    tid: RefiningMaterial.king,
    name: "妖王内丹",
    art: goodsIcon("demon-face", "violet"),
    minutes: 30,
    essence: 10,
    chance: 2,
    yields: list([Currency.gold, 12_000], [evolutionStone, 2], gem(3, 2), gem(4, 2)),
  },
  {
    tid: RefiningMaterial.ancient,
    name: "上古妖灵",
    art: goodsIcon("dragon-head", "orange", { precious: true }),
    minutes: 120,
    essence: 20,
    chance: 1,
    yields: list([Currency.point, 20], [evolutionStone, 6], gem(1, 3), gem(5, 2)),
  },
].map((material, index) => ({ ...material, qua: 3 + index, key: 30851 + index }));

/**
 * One drawing in three places: the icon of the goods, the file under `SPEED_UP_ICON` and a frame
 * of the sheet.
 */
const hourglass = goodsIcon("hourglass", "cyan");
/**
 * Minutes become seconds in `p2`, so the great material with 10 minutes holds 600. Its description
 * ends in a colon and doesn't name the yields, which are kept only in the row that `p9` points to.
 */
const goods = defineGoods([
  ...MATERIALS.map(({ tid, name, art, qua, minutes, essence, key }) => ({
    tid,
    name,
    art,
    qua,
    nbtype: BagType.RoleFurnace,
    fucjumpid: REFINING_JUMP,
    desc: `投入炼妖炉，炼化${minutes}分钟后可获得：`,
    outsrc: "挂机击败妖物",
    p2: minutes * 60,
    p3: essence,
    p9: key,
  })),
  {
    tid: RefiningGoods.speedUp,
    name: "加速时间",
    qua: 4,
    desc: "可缩短炼妖的等待，以秒计。挂机击败妖物即可积累。",
    jumpid: String(SourceJump.Road),
    fucjumpid: REFINING_JUMP,
    art: hourglass,
  },
  {
    tid: RefiningGoods.essence,
    name: "妖气",
    qua: 4,
    desc: "炼妖时凝聚的气息，蓄满后可开炉取宝。",
    jumpid: String(REFINING_JUMP),
    art: goodsIcon("fluffy-swirl", "cyan"),
  },
]);

/**
 * The speed-up is counted in seconds. The 600 in the reward more than cover the three small
 * materials beside it, which take 2 minutes each, 360 seconds in all.
 */
const functions = defineFunctions([
  {
    id: REFINING_SWITCH,
    name: "炼妖炉",
    opens: atChapter(OPENS_AT),
    preview: {
      desc: "炼化妖魄，获得强化石与宝石",
      art: medallion("cauldron", "", { size: 120 }),
      reward: list([RefiningMaterial.small, 3], [RefiningGoods.speedUp, 600]),
    },
  },
]);

/**
 * Seven slots in order: three open with the furnace, two more at chapters 15 and 25, and two by
 * VIP grade 3 and 7. Their place in the list matters, as `privilegeRows` receives them without a
 * number of their own. The description repeats the condition in words and is built from the same
 * number.
 */
const slots = [
  ...[OPENS_AT, OPENS_AT, OPENS_AT, 15, 25].map((chapter) => ({
    ...allOf(atChapter(chapter)),
    desc: `第${chapter}关开启`,
  })),
  ...[3, 7].map((grade) => ({ ...allOf(atVip(grade)), desc: `VIP${grade}开启` })),
];
/**
 * One row for each material, so each falls by its own chance: 14, 5, 2 and 1, or 22 in a thousand
 * kills together. These ids start at 30855 because forging has 30851 to 30853 in its drops; they
 * have nothing to do with the lottery's key, which belongs to another table.
 */
const drops = MATERIALS.map(
  ({ tid, chance }, index): DropTemp => ({ id: 30855 + index, fromLevel: FALL_FROM_LEVEL, chance, goods: [tid] }),
);
const button = barButtons("top", { refining: { art: ["cauldron", "炼妖"], index: 30 } });

/**
 * `REFINING_PREV` lists the keys of the materials and then that of the lottery, and the texts
 * `refining_1` to `refining_5` name them in the same order, so the two must change together.
 * `REFINING_LOTTY` comes out as "40|30855", the cost before the key. The lottery's row holds a gem
 * of grade 3 for every hole and both forging stones. Veterans get ten of each material and 36,000
 * seconds of speed-up, which is ten hours.
 */
export default defineContent(functions, goods, button, {
  tables: {
    privilegetemp: {
      ...privilegeRows(RefiningPrivilege.Slots, 1, slots),
      ...privilegeRows(RefiningPrivilege.ClaimAll, 1, [{ ...allOf(atVip(2)), desc: "VIP2可一键领取" }]),
    },
    droptemp: rowsBy("id", drops),
    previewtemp: {
      ...Object.fromEntries(MATERIALS.map(({ key, yields }) => [key, yields])),
      [LOTTERY.key]: list(...HOLES.map((hole) => gem(hole, 3)), [evolutionStone, 5], [whetstone, 40]),
    },
  },
  config: {
    REFINING_LOTTY: `${LOTTERY.cost}|${LOTTERY.key}`,
    REFINING_PREV: [...MATERIALS, LOTTERY].map(({ key }) => key).join("|"),
    VETERAN_REFINING_GOODS: list(...MATERIALS.map(({ tid }): [number, number] => [tid, 10]), [
      RefiningGoods.speedUp,
      36_000,
    ]),
  },
  json: {
    output: {
      [REFINING_JUMP]: "炼妖炉",
      [ForgingJump.Strengthen]: "装备强化",
      [ForgingJump.Gems]: "宝石镶嵌",
      [ForgingJump.Stones]: "装备进化",
    },
  },
  files: { [IconManager.getGoodsIconURL(SPEED_UP_ICON)]: hourglass },
  sheets: {
    refining: {
      group: UIConst.REFINING,
      // The cave fills the page: any finer, and sending it to the GPU slows the opening.
      resolution: 1.5,
      frames: {
        refining_l: pageTitle("炼妖炉"),
        refining_cave: cave,
        refining_furnace: furnace,
        refining_seat: seat,
        refining_seat_lit: litSeat,
        refining_add: plus,
        refining_orb: orb,
        refining_glass: orbGlass,
        refining_speed: hourglass,
        refining_output: goodsIcon("open-treasure-chest"),
        refining_theme: goodsIcon("asian-lantern"),
        refining_pass: goodsIcon("scroll-unfurled"),
      },
    },
  },
  strips: { [RefiningEffect.LYH_EFFECT]: flame() },
  animations: effectSheets({ [RefiningEffect.CK_DAIKAIQI]: aura("gold", { size: 150 }) }),
  texts: {
    ...Object.fromEntries(
      [...MATERIALS.map(({ name }) => name), "开炉取宝（随机一种）"].map((name, index) => [
        `refining_${index + 1}`,
        name,
      ]),
    ),
    417: "获取途径",
    refining_15: "妖气 +{}",
    refining_19: "正在炼化",
    refining_31: "炉火已熄，点击下方空位投入妖魄",
    refining_32: "再得{}妖气可开炉取宝",
    refining_35: "已取回妖魄",
    refining_100: "炼化中",
    refining_101: "可投入",
    refin_guide_open: "去炼妖炉看看",
    refin_guide_fill: "先投入一缕妖魄",
    refin_guide_all: "一键全部投入",
    refin_guide_speed: "不想等？加速炼化",
    refin_guide_finish: "用加速时间，炼得更快",
    refin_guide_take: "炼好了，点击收取",
    explore17_1: "<font color='#41ff28'>可领取</font>",
    southrelic45: "产出预览",
    themeweek31: "进行中",
    refining_tab: "炼妖",
    refining_left: "剩余 {}",
    refining_idle: "炉中没有正在炼化的妖魄",
    refining_choose: "投入妖魄",
    refining_none: "暂无妖魄，挂机击败妖物可获得",
    refining_fill: "一键投入",
    refining_speed: "加速",
    refining_speed_one: "加速当前",
    refining_speed_all: "全部加速",
    refining_speed_source: "挂机每击败一只妖物，都会积累加速时间",
    refining_time_one: "当前还需：<font color='#f5c65a'>{}</font>",
    refining_time_all: "全部还需：<font color='#f5c65a'>{}</font>",
    refining_time_held: "拥有加速时间：<font color='#41ff28'>{}</font>",
    refining_prize: "妖气蓄满，开炉得宝",
    theme_week: "主题周",
    theme_week_ahead: "主题周尚未开始",
    refining_pass: "炼妖令",
    refining_privileges: "炼妖特权",
    refining_slot_rule: "第{}个炉位：<font color='{}'>{}</font>",
    refining_claim_rule: "领取特权：<font color='{}'>{}</font>",
  },
});
