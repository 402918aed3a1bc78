/*
 * Turns a card system and its recipe into one part of the content: texts, tables, static data and
 * files, with grade art where the system names some. A single `RowBook` goes through the add
 * functions, which fill it; after that its goods are expanded by `defineGoods` and joined with the
 * function entries, activation gifts and album rows. A recipe without a skill or an album leaves
 * those tables empty.
 */
import { textBadge } from "@sandbox/content/art/recipes/badge";
import { medallion } from "@sandbox/content/art/recipes/medallion";
import { type Content, rowsBy } from "@sandbox/content/build/defineContent";
import { albumRows } from "@sandbox/content/collection/album/albumRows";
import { defineFunctions, type FunctionRecipe } from "@sandbox/content/core/defineFunctions";
import { defineGoods } from "@sandbox/content/core/goods/defineGoods";
import { QUALITY_NAMES } from "@sandbox/content/core/goods/qualityNames";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { COUNTED_QUALITY } from "@/advance/shared/systemConditions";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { LOTTERY_JUMP } from "@/draw/universe/protocol";
import { activationPreviewKey } from "@/guide/gradeReward/rules";
import { SourceJump } from "@/items/tips/protocol";
import { ExchangeJump } from "@/shop/exchange/protocol";
import type { CardSystemRecipe } from "./CardSystemRecipe";
import { addCards, addFetters } from "./cardRows";
import { gradeArtOf } from "./gradeArt";
import { itemOf, RowBook } from "./RowBook";
import { addPoolPill, addSteps, addTalents, addTrack, familyOf } from "./trackRows";

const PREVIEW_FOOD = 30;
/** Each is named only for the goods that it has. */
const SOURCES = [
  SourceJump.ChapterBoss,
  SourceJump.Road,
  ExchangeJump.Ride,
  ExchangeJump.Blade,
  ExchangeJump.Talisman,
  LOTTERY_JUMP,
].join();

function functionsOf({ switchId, awakeSwitchId, types }: CardSystem, recipe: CardSystemRecipe): FunctionRecipe[] {
  const { name, opens, preview: desc, art, food } = recipe;
  // The first item of the grade type, then the count: for a grade type of 7 this reads
  // "310007001,30".
  const reward = food && types.grade ? `${itemOf(types.grade)},${PREVIEW_FOOD}` : undefined;
  // The reward travels inside the preview, so a recipe without preview text promises none, even
  // when it has food.
  const preview = desc ? { desc, reward, art: medallion(art[0], "", { tone: art[1] }) } : undefined;
  return [
    { id: switchId, name, opens, preview },
    ...(awakeSwitchId ? [{ id: awakeSwitchId, name: `${name}觉醒` }] : []),
  ];
}

/**
 * Cards of one quality share a key and an amount, so they fold into one entry: two cards of
 * quality 5 leave a single gift of 50 points.
 */
function activationGifts({ types }: CardSystem, { cards }: CardSystemRecipe): Record<string, string> {
  return Object.fromEntries(
    cards.map(({ quality }) => [activationPreviewKey(types.card, quality), `${Currency.point},${10 * quality}`]),
  );
}

/** For a corner of its cards' icons. It tells the system from the others. */
function cornerMark({ name }: CardSystem, recipe: CardSystemRecipe) {
  return {
    [IconManager.getTypeIcon(name)]: textBadge(recipe.mark ?? recipe.name.at(-1) ?? "", recipe.art[1], { size: 30 }),
  };
}

/** All that a card system needs of the content, except the models of its looks. Default-export it in `defineContent`. */
export function cardSystemContent(system: CardSystem, recipe: CardSystemRecipe) {
  // The recipe is spread last, so that its own `foundAt` wins over the general list.
  const sourced = { foundAt: SOURCES, ...recipe };
  const book = new RowBook();
  // Each one writes into the same book, so whatever reads the book has to stay below this loop.
  for (const add of [addTrack, addSteps, addCards, addTalents, addFetters, addPoolPill]) add(book, system, sourced);
  const goods = defineGoods(book.goods);
  const functions = defineFunctions(functionsOf(system, recipe));
  const { skill, album } = recipe;
  // The book also holds rows of other types, such as awakenings and fetters; the album gets those
  // of the cards alone.
  const cards = book.rows.filter(({ masType }) => masType === system.types.card);

  // `forgetemp` is set again after `goods.tables` is spread, and merges both sources; the book's
  // recipes alone would replace those that the goods brought. On an equal id the book's wins.
  return {
    ...gradeArtOf(system, recipe.art[1], recipe.mood),
    texts: {
      [system.texts.name]: recipe.name,
      [system.texts.attrTitle]: recipe.attrTitle ?? `${recipe.name}属性`,
      [`upg_${system.types.card}`]: recipe.name,
      [`${system.name}_grade_condition`]: `${recipe.name}达到{}级`,
      [`${system.name}_cards_condition`]: `激活{}款${QUALITY_NAMES[COUNTED_QUALITY]}${recipe.name}`,
      [`trump_cap_${system.types.card}`]: `${recipe.name}总战力：{}`,
      [`trump_${system.types.card}`]: `已激活${recipe.name}：{}`,
    },
    tables: {
      ...functions.tables,
      upgradetemp: rowsBy("tid", book.rows),
      attrtemp: book.attrtemp,
      skilltemp: rowsBy("id", book.skills),
      ...goods.tables,
      forgetemp: { ...goods.tables.forgetemp, ...rowsBy("id", book.recipes) },
      previewtemp: recipe.giftless ? {} : activationGifts(system, recipe),
      collectiontemp: album ? albumRows(album, cards) : {},
    },
    staticData: { SKILL_INFO: skill ? { [familyOf(skill)]: skill.show } : {} },
    files: { ...book.files, ...goods.files, ...functions.files, ...cornerMark(system, recipe) },
  } satisfies Content;
}
