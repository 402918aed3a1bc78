/*
 * Builds the soul bodies and the equipment they wear. For each body the main loop adds its row,
 * star attributes and two pictures, then walks through eight parts at six grades, adding for each
 * piece its attributes, its goods and its recipes. Rows, attributes, goods and files gather in
 * `book`, recipes in their own list, and the export joins both with the animations and texts. Body
 * numbers, counted from 1 in list order, tie all of it together.
 */
import { basicAttrs, RowBook } from "@sandbox/content/advance/shared/RowBook";
import { card } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { beast } from "@sandbox/content/world/creatures/beast";
import { creatureScreenSheet } from "@sandbox/content/world/creatures/recipes";
import { serpent } from "@sandbox/content/world/creatures/waterFolk";
import { joinSheets } from "@sandbox/content/world/figureSheets";
import type { ForgeTemp } from "@/core/config/rows";
import { BagType, SOUL_BODY_BAGS } from "@/core/goods/BagType";
import { pieceId } from "@/core/goods/goodsKinds";
import { RecipeKind } from "@/items/compose/rules";
import { SoulType } from "@/role/soul/protocol";
import { soulIcons } from "@/role/soul/soulArt";
import { type Art, bodyParts, FORCE_DUST, FOUND_AT, FUSE_STONE, type Likeness, likenessStill } from "./supplies";

/**
 * A body's place sets its number and picks its bag from `SOUL_BODY_BAGS`, so a new body goes at
 * the end and needs a bag there as well.
 */
const BODIES: ({ name: string; qua: number; art: Art } & Likeness)[] = [
  {
    name: "青龙",
    qua: 5,
    art: ["dragon-spiral", "jade"],
    creature: serpent(0x3dba94, 0xf4f8c4, 0xf3c654),
    shift: 10,
  },
  {
    name: "九尾",
    qua: 6,
    art: ["fox-head", "pink"],
    creature: beast(0xffb4d4, { brushes: 9, mark: 0xfff4c4, pale: 0xffffff, eyes: 0xa862ee }),
    shift: 19,
  },
];

/**
 * The index is the slot, and it picks the matching id from `bodyParts`, so both need the same
 * length and order. The texts write the total of 8 by hand.
 */
const PARTS = [
  ["魂盔", "general-helmet"],
  ["魂肩", "shoulder-armor"],
  ["魂铠", "general-armor"],
  ["魂腕", "beast-guard"],
  ["魂靴", "boots"],
  ["魂带", "beast-belt"],
  ["魂袍", "cape"],
  ["魂坠", "jade-pendant"],
] as const;

/** By grade. A body has one star fewer than there are grades. */
const QUALITIES = [5, 6, 6, 7, 8, 9];
const PIECES_PER_PRODUCT = 3;
/**
 * Added to the body's number to give a recipe category, 61 and 62 here. The `smelting46_` texts
 * use the same sum to name it.
 */
const FIRST_CATEGORY = 60;
/**
 * Skill icons are numbered from 101, one for each body.
 */
const FIRST_SKILL_ICON = 100;
/** A recipe with a `sort` beyond the ten parts of equipment goes by its name. */
const FIRST_SORT = 11;
/**
 * Keeps a piece's decompose recipe apart from its compose recipe, which uses the bare piece id;
 * both go into one table keyed by `id`.
 */
const DECOMPOSE_ID = 100;

const book = new RowBook();
const recipes: ForgeTemp[] = [];

/**
 * Gives each piece a recipe to break it down and, above grade 1, one to make it from the grade
 * below.
 */
function addRecipes(bodyType: number, part: number, slot: number, grade: number): void {
  const nmat = pieceId(part, grade);
  // A piece is worth as many grade 1 pieces as went into it. Grade 3 took 3 × 3 = 9, so it yields
  // 45 dust and 9 fuse stones, exactly what those nine would have given. Composing before
  // decomposing therefore neither gains nor loses.
  const worth = PIECES_PER_PRODUCT ** (grade - 1);
  const yields = { mat1: FORCE_DUST, ct1: 5 * worth, mat2: FUSE_STONE, ct2: worth, p2: 2 };
  // Decompose recipes sort from 8 down to 1 over the slots, whereas compose recipes rise from
  // `FIRST_SORT`.
  recipes.push({ id: nmat + DECOMPOSE_ID, mtype: RecipeKind.Decompose, nmat, ...yields, sort: PARTS.length - slot });
  // Nothing lies below grade 1 to make it from.
  if (grade === 1) return;
  const place = { stype: bodyType, p1: FIRST_CATEGORY + bodyType, p2: grade, sort: FIRST_SORT + slot };
  const material = { mat1: pieceId(part, grade - 1), ct1: PIECES_PER_PRODUCT };
  recipes.push({ id: nmat, mtype: RecipeKind.SoulBody, nmat, name: PARTS[slot]?.[0], ...material, ...place });
}

/**
 * Names the model both in the body's row and in the animation sheet; the two must come out alike
 * for the row to find its creature.
 */
const bodyModel = (sonType: number) => `soul_body_${sonType}`;

for (const [index, { name, qua, art, ...likeness }] of BODIES.entries()) {
  const id = { masType: SoulType.body, sonType: index + 1 };
  const parts = bodyParts(id.sonType);
  // Leaving out the first quality yields five stars for six grades. The base grows with body and
  // star: the third star of body 2 gets 200 × 2 × 3 = 1200.
  const stars = QUALITIES.slice(1).map((_, star) => basicAttrs(200 * id.sonType * (star + 1)));
  const skill = FIRST_SKILL_ICON + id.sonType;
  const look = { name: `${name}魂体`, qua, icon: id.sonType, modulstr: bodyModel(id.sonType), p2: skill };
  // `attrid` comes from storing the star attributes under the same body, and `p5` lists the part
  // ids separated by commas.
  book.addRow({
    ...id,
    ...look,
    maxgrade: stars.length,
    attrid: book.addAttrs(id, stars),
    p1: SOUL_BODY_BAGS[index],
    p5: parts.join(),
  });
  book.files[soulIcons.getSoulSkillIcon(skill)] = skillIcon(...art);
  book.files[soulIcons.getSoulBodyIcon(id.sonType)] = card(likenessStill(likeness), art[1], { width: 86, height: 104 });

  for (const [slot, [partName, subject]] of PARTS.entries()) {
    // The fallback satisfies the type, as an index may miss. If it were ever used, pieces of
    // different bodies would end up with the same ids.
    const part = parts[slot] ?? 0;
    for (const [gradeIndex, quality] of QUALITIES.entries()) {
      const grade = gradeIndex + 1;
      const tid = pieceId(part, grade);
      // Doubles with each grade: body 1 starts at 20 and reaches 640 at grade 6. The row shares
      // its id with the goods, whose `p1` points back to it.
      book.attrtemp[tid] = attributeRecord(basicAttrs(10 * (id.sonType + 1) * 2 ** gradeIndex));
      book.goods.push({
        tid,
        name: `${name}${partName}`,
        qua: quality,
        desc: `${name}魂体的装备，${grade < QUALITIES.length ? "三件可合成更高一阶" : "已是最高阶"}。`,
        nbtype: BagType.SoulBody,
        sontype: id.sonType,
        p1: tid,
        resolve: 1,
        jumpid: FOUND_AT,
        art: goodsIcon(subject, art[1], { mark: String(grade) }),
      });
      addRecipes(id.sonType, part, slot, grade);
    }
  }
}

const PROGRESS = "<font color={}>（{}/8）</font>";

/**
 * The `soul130_` texts and the models count bodies from 1 again, in step with `sonType` in the
 * loop.
 */
export default defineContent(book.content, {
  tables: { forgetemp: rowsBy("id", recipes) },
  animations: joinSheets(...BODIES.map(({ creature }, index) => creatureScreenSheet(bodyModel(index + 1), creature))),
  texts: {
    ...Object.fromEntries(BODIES.map(({ name }, index) => [`soul130_${index + 1}`, name])),
    ...Object.fromEntries(BODIES.map(({ name }, index) => [`smelting46_${FIRST_CATEGORY + index + 1}`, `${name}装`])),
    basetip16: "{}星需要全身<font color={}>{}{}</font>",
    basetip18: "{}（{}）",
    quality5: "橙色",
    quality6: "红色",
    quality7: "金色",
    quality8: "翠色",
    quality9: "粉色",
    soul111: "合成",
    soul112: "背包",
    soul113: "一键分解",
    soul117: "穿戴后战力<font color=#41ff28>+{}</font>",
    soul118: "穿戴后战力<font color=#ff2d2d>{}</font>",
    soul119: "穿戴",
    soul120: "点选要分解的装备，或勾选品质",
    soul121: "魂体属性",
    soul122: "穿戴成功",
    soul123: `穿齐{}{}{}装可进阶${PROGRESS}`,
    soul124: `穿齐{}{}{}装可激活${PROGRESS}`,
    soul127: "一键穿戴",
    soul129: "分解{}件可得 <font color=#41ff28>{}</font>",
    soul_achieve: "成就",
    soul_piece_grade: "{}阶",
    soul_collection: "收集进度",
    soul_body_locked: "该魂体尚未解锁",
  },
  json: {
    desc: {
      SOUL_BODY: [
        "1. 每个魂体可穿戴八件装备，全身达到所需阶数即可激活、进阶。",
        "2. 三件相同的装备可合成更高一阶，身上的装备也可作材料。",
        "3. 用不上的装备可分解为魂力精粹与融魂石。",
      ].join("\n"),
    },
  },
});
