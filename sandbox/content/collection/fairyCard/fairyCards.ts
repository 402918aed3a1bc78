/*
 * Turns each entry of CARDS into a table row, attributes, an item for its pieces and a card
 * picture, all gathered in one shared RowBook. The experience item joins the same book after the
 * loop, and the export then combines the book's content with the switch, the drops and the texts.
 * A card's position in CARDS sets its number, and with it its item id, its picture and its place
 * in the sort order. Inserting or moving an entry therefore renumbers the cards behind it.
 */
import { fairyCardPicture } from "@/collection/fairyCard/fairyArt";
import { FAIRY_CARD, FAIRY_CARD_JUMP, FAIRY_CARD_SWITCH } from "@/collection/fairyCard/protocol";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { TOP_STAR } from "../../advance/shared/cardRows";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import { card as cardPicture } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { type FairyLook, fairy } from "./fairyLooks";

const CHAPTER = 84;
/**
 * The food takes this id itself and the pieces follow it: card n has FIRST_GOODS + n, so the first
 * card's piece is 341541001.
 */
const FIRST_GOODS = 341_541_000;
const FOOD = FIRST_GOODS;
/**
 * Used for both the item's p1 and the number in its description, so the two cannot drift apart.
 */
const EXP_PER_FOOD = 5;
/** What a grade adds to a card's worth, and what it is worth to begin with. */
const GROWTH = { p5: 0.0001, p6: 1 } as const;
/** What a piece yields that no card can take any more. */
const COINS_PER_PIECE = 2;
/** Of each kill, in per mille. */
const DROPS = { card: 60, food: 30 } as const;

const CARDS: readonly { name: string; quality: number; look: FairyLook; attrs: AttrValues }[] = [
  {
    name: "凌波仙子",
    quality: 4,
    look: {
      outfit: { robe: 0xc8f0f4, trim: 0xffffff, sash: 0x3aa8c8, hair: 0x24384a, eyes: 0x2a9ac0 },
      token: "lotus-flower",
      tone: "cyan",
    },
    attrs: { hit: 20 },
  },
  {
    name: "百花仙子",
    quality: 5,
    look: {
      outfit: { robe: 0xffc0d8, trim: 0xfff4e0, sash: 0x6ac070, hair: 0x4a2a34, eyes: 0xe0608a },
      token: "flower-emblem",
      tone: "pink",
    },
    attrs: { block: 20 },
  },
  {
    name: "霓裳仙子",
    quality: 5,
    look: {
      outfit: { robe: 0xa070e8, trim: 0xffe0a0, sash: 0xff8ac0, hair: 0x2c2048, eyes: 0x9a5af0 },
      token: "fairy-wings",
      tone: "violet",
    },
    attrs: { dodge: 20 },
  },
  {
    name: "月宫仙子",
    quality: 6,
    look: {
      outfit: {
        robe: 0xe8ecff,
        trim: 0x8aa0e0,
        sash: 0x4a60c0,
        hair: 0xd8e0f8,
        eyes: 0x5a78e0,
        headdress: { shape: "moon", color: 0xfff0c8, accent: 0x8ab0ff },
      },
      token: "moon",
      tone: "blue",
    },
    attrs: { crit: 30 },
  },
  {
    name: "瑶池仙子",
    quality: 6,
    look: {
      outfit: {
        robe: 0x58c8a0,
        trim: 0xfff0c0,
        sash: 0xff9a80,
        hair: 0x1c3430,
        eyes: 0x2a9a7a,
        headdress: { shape: "phoenix", color: 0xffe08a, accent: 0x4ad0a0 },
      },
      token: "peach",
      tone: "jade",
    },
    attrs: { critresist: 30 },
  },
  {
    name: "九天玄女",
    quality: 7,
    look: {
      outfit: {
        robe: 0xd83a3a,
        trim: 0xffd870,
        sash: 0x3a2040,
        hair: 0x2a1a20,
        eyes: 0xd87a2a,
        cape: 0x8c1c30,
        headdress: { shape: "phoenix", color: 0xffd060, accent: 0xff5a4a },
      },
      token: "energy-sword",
      tone: "gold",
    },
    attrs: { crit: 40, hit: 40 },
  },
];

const book = new RowBook();
// The numbers count up from 1 while sort counts down: of the six cards the first has sonType 1 and
// sort 6, the last sonType 6 and sort 1.
for (const [index, { name, quality, look, attrs }] of CARDS.entries()) {
  const card = { masType: FAIRY_CARD, sonType: index + 1 };
  const tid = FIRST_GOODS + card.sonType;
  const portrait = fairy(look);
  // The cost names the card's own piece, cost2 the food that all cards share. The attributes start
  // from basicAttrs of 40 at quality 4 up to 100 at quality 7; the card's own attrs are spread
  // last, so they would replace a basic one of the same name.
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
  const food = {
    tid,
    name: `${name}仙缘`,
    qua: quality,
    desc: `集齐50份仙缘，可激活仙卡「${name}」或提升一星。`,
    jumpid: String(SourceJump.Road),
    fucjumpid: FAIRY_CARD_JUMP,
    outsrc: "关卡掉落",
    art: goodsIcon(look.token, look.tone, { mark: "缘" }),
  };
  book.addFood({ ...card, maxgrade: TOP_STAR }, food, COINS_PER_PIECE);
  // The path comes from the same function that the game code exports for it, so a change of naming
  // there reaches this picture too.
  book.files[fairyCardPicture(card.sonType)] = cardPicture(portrait, look.tone);
}
// This item belongs to no single card, so it is pushed once, outside the loop; the cost2 of each
// row points at its tid.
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

const functions = defineFunctions([{ id: FAIRY_CARD_SWITCH, name: "仙卡", opens: atChapter(CHAPTER) }]);
/**
 * Derived from the chapter that opens the switch, so the drops move along when CHAPTER changes.
 */
const fromLevel = CHAPTER * LEVELS_PER_CHAPTER;
/**
 * Pieces and food are separate entries so that each has its own chance. The rows are keyed by id,
 * which is why the second takes FAIRY_CARD + 1. The list of pieces repeats the sum that gives tid
 * in the loop; change one and the other must follow.
 */
const drops: DropTemp[] = [
  { id: FAIRY_CARD, chance: DROPS.card, goods: CARDS.map((_, index) => FIRST_GOODS + index + 1), fromLevel },
  { id: FAIRY_CARD + 1, chance: DROPS.food, goods: [FOOD], fromLevel },
];

export default defineContent(functions, book.content, {
  tables: {
    droptemp: rowsBy("id", drops),
  },
  images: pageScenery({ fairyCard: ["mystic", 0.35, "terrace"] }),
  texts: {
    fairycard_tab: "仙卡",
    fairycard_inactive: "请先激活仙卡",
    fairycard_grade: "{}级　属性{}%",
    fairycard_total: "仙卡总战力：{}",
  },
  json: { output: { [FAIRY_CARD_JUMP]: "仙卡" } },
});
