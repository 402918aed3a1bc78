import { fairyCardPicture } from "@/collection/fairyCard/fairyArt";
import { FAIRY_CARD, FAIRY_CARD_JUMP, FAIRY_CARD_SWITCH } from "@/collection/fairyCard/protocol";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { SourceJump } from "@/items/tips/protocol";
import type { DropTemp } from "@/world/drops/rules";
import { LEVELS_PER_CHAPTER } from "../../advance/growthLoot";
import type { Emblem } from "../../advance/shared/CardSystemRecipe";
import { TOP_STAR } from "../../advance/shared/cardRows";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import { card as cardPicture } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";

const CHAPTER = 33;
const FIRST_GOODS = 341_501_000;
const FOOD = FIRST_GOODS;
const EXP_PER_FOOD = 5;
/** What a grade adds to a card's worth, and what it is worth to begin with. */
const GROWTH = { p5: 0.0001, p6: 1 } as const;
/** Of each kill, in per mille. */
const DROPS = { card: 60, food: 30 } as const;

const CARDS: readonly { name: string; quality: number; art: Emblem; attrs: AttrValues }[] = [
  { name: "凌波仙子", quality: 4, art: ["lotus-flower", "cyan"], attrs: { hit: 20 } },
  { name: "百花仙子", quality: 5, art: ["flower-twirl", "pink"], attrs: { block: 20 } },
  { name: "霓裳仙子", quality: 5, art: ["fairy", "violet"], attrs: { dodge: 20 } },
  { name: "月宫仙子", quality: 6, art: ["moon", "blue"], attrs: { crit: 30 } },
  { name: "瑶池仙子", quality: 6, art: ["peach", "jade"], attrs: { critresist: 30 } },
  { name: "九天玄女", quality: 7, art: ["swordwoman", "gold"], attrs: { crit: 40, hit: 40 } },
];

const book = new RowBook();
for (const [index, { name, quality, art, attrs }] of CARDS.entries()) {
  const card = { masType: FAIRY_CARD, sonType: index + 1 };
  const tid = FIRST_GOODS + card.sonType;
  book.addRow({
    ...card,
    ...GROWTH,
    name,
    qua: quality,
    maxgrade: TOP_STAR,
    sort: CARDS.length - index,
    cost: `${tid},1`,
    cost2: String(FOOD),
    attrid: book.addAttrs(card, [{ ...basicAttrs(20 * (quality - 2)), ...attrs }]),
  });
  book.goods.push({
    tid,
    name: `${name}仙缘`,
    qua: quality,
    desc: `集齐50份仙缘，可激活仙卡「${name}」或提升一星。`,
    jumpid: String(SourceJump.Road),
    fucjumpid: FAIRY_CARD_JUMP,
    outsrc: "关卡掉落",
    art: goodsIcon(...art, { mark: "缘" }),
  });
  book.files[fairyCardPicture(card.sonType)] = cardPicture(...art);
}
book.goods.push({
  tid: FOOD,
  name: "仙露",
  qua: 5,
  desc: `用于提升仙卡等级，每滴提供${EXP_PER_FOOD}点经验。`,
  p1: EXP_PER_FOOD,
  jumpid: String(SourceJump.Road),
  fucjumpid: FAIRY_CARD_JUMP,
  outsrc: "关卡掉落",
  art: goodsIcon("drop", "cyan"),
});

const goods = defineGoods(book.goods);
const functions = defineFunctions([{ id: FAIRY_CARD_SWITCH, name: "仙卡", opens: atChapter(CHAPTER) }]);
const fromLevel = CHAPTER * LEVELS_PER_CHAPTER;
const drops: DropTemp[] = [
  { id: FAIRY_CARD, chance: DROPS.card, goods: CARDS.map((_, index) => FIRST_GOODS + index + 1), fromLevel },
  { id: FAIRY_CARD + 1, chance: DROPS.food, goods: [FOOD], fromLevel },
];

export default defineContent({
  tables: {
    ...functions.tables,
    upgradetemp: rowsBy("tid", book.rows),
    attrtemp: book.attrtemp,
    goodstemp: goods.rows,
    droptemp: rowsBy("id", drops),
  },
  files: { ...book.files, ...goods.files, ...functions.files },
  images: pageScenery({ fairyCard: ["mystic", 0.35] }),
  texts: {
    fairycard_tab: "仙卡",
    fairycard_inactive: "请先激活仙卡",
    fairycard_grade: "{}级　属性{}%",
  },
  json: { output: { [FAIRY_CARD_JUMP]: "仙卡" } },
});
