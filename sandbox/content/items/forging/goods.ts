/*
 * Defines the goods that forging consumes: five kinds of gem in ten grades, a stone for
 * strengthening and one for evolving. Each gem is built as a pair, its goods recipe and the
 * attribute record that the recipe points to through `p1`; the pairs are split again when goods
 * and tables are put together. `gemId` and `ForgingGoods` are the ids that the other forging and
 * refining content builds on.
 */
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { formatGoodsList } from "@/core/goods/goodsList";
import { getGemIcon } from "@/items/forging/forgingArt";
import { GEMS_PER_MERGE, gemSonType, HOLES } from "@/items/forging/gemRules";
import { ANY_GEM, ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { CampJump } from "@/pve/camps/protocol";
import type { DropTemp } from "@/world/drops/rules";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { attributeRecord } from "../../core/attributeRecord";
import { defineGoods, type GoodsRecipe } from "../../core/goods/defineGoods";
import { socket } from "./pictures";

export const ForgingGoods = { whetstone: 300130851, evolutionStone: 300130852 };
/**
 * The grade takes the last five digits, so it must stay below 100,000 to keep out of the next son
 * type.
 */
export const gemId = (hole: number, grade: number): number => gemSonType(hole) * 100_000 + grade;

const GEM_GRADES = 10;
/**
 * Each kind gets a block of 100 records from here. The last gem record is 30851410, short of the
 * ids from 30852001 on that the forging tables hand out.
 */
const FIRST_GEM_RECORD = 30851000;
const SOURCES = { jumpid: `${SourceJump.Road},${REFINING_JUMP}` };

/** By hole. */
const GEM_KINDS: { name: string; subject: Subject; tone: Tone; attr: AttrKey; base: number }[] = [
  { name: "赤炎石", subject: "rupee", tone: "red", attr: "atk", base: 6 },
  { name: "碧灵石", subject: "emerald", tone: "green", attr: "hp", base: 120 },
  { name: "玄水石", subject: "saphir", tone: "blue", attr: "def", base: 6 },
  { name: "流金石", subject: "topaz", tone: "gold", attr: "hp", base: 160 },
  { name: "紫霄石", subject: "cut-diamond", tone: "violet", attr: "atk", base: 10 },
];

const gems = GEM_KINDS.flatMap(({ name, subject, tone, attr, base }, index) =>
  times(GEM_GRADES, (step) => {
    const grade = step + 1;
    // The third grade of the second kind gets 30851000 + 100 + 3 = 30851103.
    const p1 = FIRST_GEM_RECORD + index * 100 + grade;
    // Quality rises by one every two grades, from 3 for grades 1 and 2 to 7 for grades 9 and 10.
    const recipe: GoodsRecipe = {
      ...SOURCES,
      fucjumpid: ForgingJump.Gems,
      tid: gemId(index + 1, grade),
      name: `${grade}级${name}`,
      qua: 3 + Math.floor(step / 2),
      desc: `可镶嵌在任意部位的第${index + 1}孔，${grade < GEM_GRADES ? `${GEMS_PER_MERGE}颗同级宝石可合成1颗更高级的宝石` : "已是最高级的宝石"}。`,
      p1,
      art: goodsIcon(subject, tone, { mark: String(grade), precious: grade > 6 }),
    };
    // The value grows with the triangular numbers: with a base of 6, grades 1, 2 and 3 give 6, 18
    // and 36. One of `grade` and `grade + 1` is even, so halving leaves no fraction.
    return { recipe, record: [p1, attributeRecord({ [attr]: (base * grade * (grade + 1)) / 2 })] };
  }),
);

/**
 * Fields after `...SOURCES` replace the shared ones. The whetstone relies on this to add the camp
 * to its sources, so its `jumpid` has to stay below the spread.
 */
const goods = defineGoods([
  ...gems.map(({ recipe }) => recipe),
  {
    ...SOURCES,
    tid: ANY_GEM,
    nbtype: 0,
    name: "宝石",
    qua: 4,
    desc: "镶嵌在装备部位上，提升属性。",
    fucjumpid: ForgingJump.Gems,
    art: goodsIcon("gems", "pink"),
  },
  {
    ...SOURCES,
    tid: ForgingGoods.whetstone,
    jumpid: [SOURCES.jumpid, CampJump.batch].join(),
    name: "强化石",
    qua: 3,
    desc: "锻造所用的精铁，用于强化装备部位。全部强化到顶后，余下的可以分解。",
    resolve: 1,
    fucjumpid: ForgingJump.Strengthen,
    art: goodsIcon("stone-block", "silver"),
  },
  {
    ...SOURCES,
    tid: ForgingGoods.evolutionStone,
    name: "进化灵石",
    qua: 5,
    desc: "蕴含灵性的奇石，可令装备部位进化。全部进化到顶后，余下的可以分解。",
    resolve: 1,
    fucjumpid: ForgingJump.Stones,
    art: goodsIcon("crystal-growth", "violet"),
  },
]);

/** Each begins at about the level at which its page opens. */
const drops: DropTemp[] = [
  { id: 30851, fromLevel: 7, chance: 140, goods: [ForgingGoods.whetstone] },
  { id: 30852, fromLevel: 21, chance: 50, goods: HOLES.map((hole) => gemId(hole, 1)) },
  { id: 30853, fromLevel: 25, chance: 20, goods: [ForgingGoods.evolutionStone] },
];

/**
 * Icon 0 is the empty socket, and icons from 1 on follow the order of `GEM_KINDS`. The gifts and
 * the drops go by `HOLES` instead, so each hole there needs its kind of gem, or they would name
 * goods that aren't defined.
 */
export default defineContent(goods, {
  tables: {
    attrtemp: Object.fromEntries(gems.map(({ record }) => record)),
    droptemp: rowsBy("id", drops),
  },
  files: {
    [getGemIcon(0)]: socket,
    ...Object.fromEntries(
      GEM_KINDS.map(({ subject, tone }, index) => [getGemIcon(index + 1), goodsIcon(subject, tone)]),
    ),
  },
  config: {
    GEM_VIP: "1,1,2,2,3,3,4,5,6,7",
    VETERAN_FORGING_GOODS: formatGoodsList([
      { tid: ForgingGoods.whetstone, count: 600 },
      { tid: ForgingGoods.evolutionStone, count: 200 },
      ...HOLES.map((hole) => ({ tid: gemId(hole, 1), count: 40 })),
    ]),
  },
});
