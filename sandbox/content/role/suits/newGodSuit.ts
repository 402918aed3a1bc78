/*
 * A shared book is filled with everything the three suit lines need: pieces by grade, recipes that
 * merge or decompose them, upgrade and resonance rows, a material and road drops. Each line's
 * recipe goes through addLine, which writes the rows of the line as a whole and then calls addPart
 * for every part. Parts are told apart by their place in the sorted son types, and that place also
 * picks the equipment part, the icon and the upgrade type. All of this must have run before the
 * export reads the book's content.
 */
import { basicAttrs } from "@sandbox/content/advance/shared/RowBook";
import type { Tone } from "@sandbox/content/art/color";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { times } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { EQUIPMENT_PARTS } from "@sandbox/content/core/goods/equipment";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import { HELD_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { pieceId } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { RecipeKind } from "@/items/compose/rules";
import { LINE_SWITCHES, LINE_WEAR, Line, TOP_STAR } from "@/role/suits/luohou/lines";
import { innerSuitJump, LineTab, SuitJump, SuitRows } from "@/role/suits/protocol";
import { suitLevel } from "./chapters";
import { type PieceStyle, pieceIcon } from "./pieceIcons";
import { SuitBook } from "./suitBook";

const TOP_UPGRADE = 50;
/**
 * TOP_UPGRADE has to stay a multiple of this, since their quotient is the number of resonance
 * grades: 50 / 5 = 10.
 */
const UPGRADES_PER_FETTER = 5;
const PIECES_PER_RECIPE = 3;

interface LineRecipe {
  line: Line;
  /** The go-to link to its page. */
  link: number;
  name: string;
  skill: string;
  tone: Tone;
  style: PieceStyle;
}

const LINE_RECIPES: LineRecipe[] = [
  {
    line: Line.Luohou,
    link: SuitJump.Luohou,
    name: "罗睺",
    skill: "蚀日魔威",
    tone: "violet",
    style: "dark",
  },
  {
    line: Line.Jidu,
    link: SuitJump.Jidu,
    name: "计都",
    skill: "吞月寒芒",
    tone: "blue",
    style: "lunar",
  },
  {
    line: Line.Harmony,
    link: SuitJump.Harmony,
    name: "鸿蒙",
    skill: "鸿蒙初开",
    tone: "jade",
    style: "serene",
  },
];

export const materialOf = (line: Line) => 300192020 + line;
/** Compose categories share their texts with those of the bag. */
const categoryOf = (line: Line) => 10 + line;
/**
 * toSorted returns a new array, which leaves the shared LINE_WEAR in its own order.
 */
const partsOf = ({ line }: LineRecipe) => LINE_WEAR[line].sonTypes.toSorted((a, b) => a - b);
const upgradeTypeOf = (line: Line, index: number) => (line - 1) * EQUIPMENT_PARTS.length + index + 1;

const book = new SuitBook();

function addPart({ line, name, tone, style }: LineRecipe, part: number, index: number): void {
  const [plainPart = 0, partName = "", , attrs = {}] = EQUIPMENT_PARTS[index] ?? [];
  const [wornBag, nbtype] = [LINE_WEAR[line].bag, HELD_NEW_GOD_SUIT_BAGS[line - 1]];
  // The place counts from 1; a part that isn't in the array gets 0, because indexOf gives -1.
  const sort = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.indexOf(plainPart) + 1;
  times(TOP_STAR, (below) => {
    const grade = below + 1;
    const tid = pieceId(part, grade);
    const art = goodsIcon(pieceIcon(style, index), tone, { mark: String(grade), precious: true });
    const merging = grade < TOP_STAR ? `${PIECES_PER_RECIPE}件相同的部件可合成更高一阶` : "已是最高阶";
    const desc = `${name}套装的${grade}阶部件，${merging}。`;
    const piece = { tid, nbtype, name: name + partName, qua: 4 + Math.min(below, 3), art, desc };
    // Merging neither gains nor loses material: grades 1, 2 and 3 yield 5, 15 and 45, and three
    // pieces go into the next grade. Attributes only double with each grade.
    const yields = { tid: materialOf(line), count: 5 * PIECES_PER_RECIPE ** below };
    book.addPiece(piece, scaleAttrs(attrs, (1 + line) * 2 ** below), yields);
    // The first grade has nothing below it to merge, so it is added as a piece but gets no merging
    // recipe.
    if (below === 0) return;
    // Taking one from the id gives the same part a grade lower, which relies on the ids of grades
    // being consecutive. Gold rises by 5000 a grade: 5000 for grade 2, 10000 for grade 3.
    const cost = { mat1: tid - 1, ct1: PIECES_PER_RECIPE, mat4: Currency.gold, ct4: 5000 * below };
    const place = { p1: categoryOf(line), p2: grade, sort, bag: String(wornBag) };
    book.recipes.push({ id: tid, mtype: RecipeKind.NewGodSuit, nmat: tid, ...cost, ...place });
  });

  const row = { masType: SuitRows.PartUpgrade, sonType: upgradeTypeOf(line, index), p1: wornBag, p2: line };
  const attrid = book.addAttrs(row, [basicAttrs(4 + 2 * line)]);
  book.addRow({ ...row, attrid, maxgrade: TOP_UPGRADE, cost: String(materialOf(line)) });
}

function addLine(recipe: LineRecipe): void {
  const { line, link, name, skill, tone } = recipe;
  const fromLevel = suitLevel(LINE_SWITCHES[line]);
  const parts = partsOf(recipe);
  const rising = (grades: number, atk: number) => times(grades, (below) => basicAttrs(atk * line * (below + 1)));

  const suit = { masType: SuitRows.NewGodSuit, sonType: line, name: skill, maxgrade: TOP_STAR, p5: parts.join() };
  const bags = { p1: LINE_WEAR[line].bag, p2: HELD_NEW_GOD_SUIT_BAGS[line - 1] };
  book.addRow({ ...suit, ...bags, attrid: book.addAttrs(suit, rising(TOP_STAR, 60)) });

  const maxgrade = TOP_UPGRADE / UPGRADES_PER_FETTER;
  const fetter = {
    masType: SuitRows.LineUpgrade,
    sonType: line,
    name: `${name}共鸣`,
    maxgrade,
    p1: UPGRADES_PER_FETTER,
  };
  const p5 = parts.map((_, index) => upgradeTypeOf(line, index)).join();
  book.addRow({ ...fetter, p5, attrid: book.addAttrs(fetter, rising(maxgrade, 40)) });

  const desc = `用于强化${name}套装的部位，也可分解多余的部件获得。`;
  const fucjumpid = innerSuitJump(link, LineTab.Upgrade);
  book.addMaterial({ tid: materialOf(line), name: `${name}星核`, desc, fucjumpid }, "star-swirl", tone);
  book.drops.push(
    { id: 30928 + line * 2, fromLevel, chance: 15, goods: [materialOf(line)] },
    { id: 30929 + line * 2, fromLevel, chance: 6, goods: parts.map((part) => pieceId(part, 1)) },
  );
  for (const [index, part] of parts.entries()) addPart(recipe, part, index);
}

LINE_RECIPES.forEach(addLine);

/**
 * Three first-grade pieces of every part are just enough to merge one of the second grade.
 */
const veteranGoods = LINE_RECIPES.flatMap((recipe) => [
  { tid: materialOf(recipe.line), count: 400 },
  ...partsOf(recipe).map((part) => ({ tid: pieceId(part, 1), count: PIECES_PER_RECIPE })),
]);

export default defineContent(book.content, {
  config: { VETERAN_NEW_GOD_SUIT_GOODS: formatGoodsList(veteranGoods) },
  texts: Object.fromEntries(
    LINE_RECIPES.flatMap(({ line, name }) => [
      [`godsuit73_${line}`, name],
      [`godsuit_line_${line}`, `${name}套装`],
      [`smelting46_${categoryOf(line)}`, name],
    ]),
  ),
});
