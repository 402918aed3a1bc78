/*
 * Builds the four trump souls and the four parts of each, with the crystal that pays for the
 * parts, the switch that opens them and the page's texts. The loops fill one RowBook when the
 * module loads, and the export then merges its content with the goods and the function. A soul's
 * rank, counted from 1, scales its attributes, its parts' attributes and their price.
 */
import { SOUL_SWITCH, SoulType, TrumpJump } from "@/advance/trump/protocol";
import { trumpArt } from "@/advance/trump/trumpArt";
import { SourceJump } from "@/items/tips/protocol";
import { ExchangeJump } from "@/shop/exchange/protocol";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import type { Named } from "./shared/CardSystemRecipe";
import { basicAttrs, itemOf, RowBook } from "./shared/RowBook";

export const SOUL_CHAPTER = 18;
export const SOUL_CRYSTAL = itemOf(SoulType.Part);
const TOP_GRADE = 10;
const FIRST_QUALITY = 4;

const SOULS: readonly Named[] = [
  { name: "玄武之魂", art: ["turtle", "blue"] },
  { name: "白虎之魂", art: ["tiger-head", "silver"] },
  { name: "朱雀之魂", art: ["phoenix", "red"] },
  { name: "青龙之魂", art: ["dragon-head", "jade"] },
];

const PARTS: readonly Named[] = [
  { name: "天魄", art: ["sun", "gold"] },
  { name: "地魄", art: ["mountains", "orange"] },
  { name: "灵魄", art: ["water-drop", "cyan"] },
  { name: "命魄", art: ["yin-yang", "violet"] },
];

const book = new RowBook();
for (const [index, { name, art }] of SOULS.entries()) {
  const rank = index + 1;
  const soul = { masType: SoulType.Soul, sonType: rank };
  // Shared by a soul and its parts, so they have the same top grade and the same quality, from 4
  // for the first soul to 7 for the last.
  const common = { maxgrade: TOP_GRADE, qua: FIRST_QUALITY + index };
  book.addRow({ ...soul, ...common, name, icon: rank, attrid: book.addAttrs(soul, [basicAttrs(30 * rank)]) });
  book.files[trumpArt.soulCard(rank)] = card(...art);

  for (const [icon, part] of PARTS.entries()) {
    // Parts are numbered on through all souls: the first soul has 1 to 4, and the third part of
    // the fourth soul is 3 * 4 + 2 + 1 = 15. Another part in the list would renumber those of the
    // later souls.
    const id = { masType: SoulType.Part, sonType: index * PARTS.length + icon + 1 };
    const attrid = book.addAttrs(id, [basicAttrs(6 * rank)]);
    // p1 names the soul that the part belongs to. A part of the third soul costs 3 crystals.
    book.addRow({ ...id, ...common, name: part.name, icon, attrid, p1: rank, cost: `${SOUL_CRYSTAL},${rank}` });
    // The picture depends on the part alone, so each soul's pass writes the same four files again.
    book.files[trumpArt.soulPart(icon)] = goodsIcon(...part.art);
  }
}

const goods = defineGoods([
  {
    tid: SOUL_CRYSTAL,
    name: "魂晶",
    qua: 5,
    desc: "用于激活、提升器魂的四魄。",
    surplus: 4,
    jumpid: [SourceJump.ChapterBoss, SourceJump.Road, ExchangeJump.SoulStone, ExchangeJump.Supreme].join(),
    fucjumpid: TrumpJump.souls,
    art: goodsIcon("crystal-growth", "pink"),
  },
]);
const functions = defineFunctions([{ id: SOUL_SWITCH, name: "器魂", opens: atChapter(SOUL_CHAPTER) }]);

export default defineContent(functions, book.content, goods, {
  json: { output: { [TrumpJump.souls]: "器魂" } },
  texts: {
    store043: "属性总览",
    soul_name: "{} {}级",
    soul_raise: "凝魂",
    soul_auto: "一键提升",
    soul_needs_parts: "四魄均达到{}级后方可凝魂",
    soul_needs_soul: "请先将器魂凝至{}级",
  },
});
