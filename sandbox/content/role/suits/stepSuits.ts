/*
 * Fills a shared book with the three step suits, whose pieces climb ten steps by being remade with
 * material instead of merged. For each family the loop adds its materials and drops, then its two
 * lines of suit effects, then each part with its pieces, recipes, quenching and casting. The same
 * four material ids, worked out from the family's camp kind, tie all these rows together. Skills
 * for the god suit's first line are added last, and the export then reads the finished book and
 * adds config for gates, first pieces and veterans' goods.
 */
import { basicAttrs } from "@sandbox/content/advance/shared/RowBook";
import type { Tone } from "@sandbox/content/art/color";
import type { Subject } from "@sandbox/content/art/icon";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { times } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { EQUIPMENT_PARTS } from "@sandbox/content/core/goods/equipment";
import type { ConditionRecipe } from "@sandbox/content/core/privilegeRows";
import { SkillType } from "@/battle/records/SkillType";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import type { ConditionSubject } from "@/core/conditions/addCondition";
import { pieceId } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { RecipeKind } from "@/items/compose/rules";
import { CHALLENGE_JUMP } from "@/pve/challenges/protocol";
import {
  innerSuitJump,
  PART_GRADE_CONDITION,
  SUIT_GRADE_CONDITION,
  SuitJump,
  SuitRows,
  SuitTab,
} from "@/role/suits/protocol";
import { GOD_SUIT, POJUN_SUIT, QISHA_SUIT, type StepFamily } from "@/role/suits/steps/families";
import { surplusRecipe } from "../../items/surplus";
import { suitLevel } from "./chapters";
import { type PieceStyle, pieceIcon } from "./pieceIcons";
import { SuitBook } from "./suitBook";

/**
 * FINER must have an entry for each step; a step beyond its end would fall back to a gain of 0.
 */
const TOP_STEP = 10;
/** By step, what a piece gains in quality. */
const FINER = [0, 0, 0, 1, 1, 2, 2, 3, 3, 4];
const TOP_QUENCHING = 50;
const TOP_CAST = 20;
const FIRST_MATERIAL = 300192001;
/**
 * The row of the line names this base, and the skills themselves lie above it by grade, from
 * 30920001 to 30920010.
 */
const LINE_SKILL = 30920000;
const CRIT_PER_GRADE = 30;
/** The smelting coins for one that no part needs any more. */
const COINS_PER_MATERIAL = 12;

interface FamilyRecipe {
  family: StepFamily;
  /** The go-to link to its page. */
  link: number;
  name: string;
  tone: Tone;
  style: PieceStyle;
  /** Of its first step. */
  qua: number;
  /**
   * Multiplies the attributes of pieces, quenching, casting and lines alike, but no costs or
   * yields.
   */
  strength: number;
  /**
   * By side: the first names the line that gives crit, the second the one that gives basic
   * attributes.
   */
  lineNames: readonly [string, string];
}

const FAMILIES: FamilyRecipe[] = [
  {
    family: GOD_SUIT,
    link: SuitJump.God,
    name: "天神",
    tone: "gold",
    style: "regal",
    qua: 5,
    strength: 1,
    lineNames: ["天神之怒", "天神庇佑"],
  },
  {
    family: QISHA_SUIT,
    link: SuitJump.Qisha,
    name: "七杀",
    tone: "red",
    style: "savage",
    qua: 6,
    strength: 1.5,
    lineNames: ["七杀锋芒", "七杀护体"],
  },
  {
    family: POJUN_SUIT,
    link: SuitJump.Pojun,
    name: "破军",
    tone: "cyan",
    style: "martial",
    qua: 7,
    strength: 2,
    lineNames: ["破军战意", "破军铁壁"],
  },
];

/** A material is of no more use once the condition holds for what it feeds, on the page behind the link. */
type Material = [
  tid: number,
  link: number,
  word: string,
  subject: Subject,
  use: string,
  spentAt: ConditionRecipe,
  fed: ConditionSubject,
];

const atParts = (grade: number): ConditionRecipe => [PART_GRADE_CONDITION, grade];

/**
 * Every family owns four ids in a row: camp kind 1 has 300192001 to 300192004, camp kind 2 starts
 * at 300192005.
 */
export function materialsOf({ campKind }: StepFamily) {
  const first = FIRST_MATERIAL + (campKind - 1) * 4;
  return { step: first, quench: first + 1, cast: first + 2, firstCast: first + 3 };
}

const book = new SuitBook();

function addMaterials({ family, link, name, tone }: FamilyRecipe): void {
  const { step, quench, cast, firstCast } = materialsOf(family);
  const camp = CHALLENGE_JUMP + family.campKind;
  const stepDesc = `用于${name}套装进阶，也可分解多余的部件获得。全套圆满`;
  const [quenching, casting] = [innerSuitJump(link, SuitTab.Quench), innerSuitJump(link, SuitTab.Cast)];
  // Each use ends in a clause without a full stop, because the loop below completes it into the
  // sentence on when the rest may be decomposed. That clause and the condition beside it must say
  // the same thing.
  const materials: Material[] = [
    [step, link, "精魄", "crystal-shine", stepDesc, [SUIT_GRADE_CONDITION, TOP_STEP], family.lines.join()],
    [
      quench,
      quenching,
      "淬火",
      "fire-bowl",
      `用于淬炼${name}套装的部位。全部淬满`,
      atParts(TOP_QUENCHING),
      family.quenchType,
    ],
    [cast, casting, "魂砂", "powder", `用于提升${name}套装的铸魂等级。全部铸满`, atParts(TOP_CAST), family.castType],
    [firstCast, casting, "魂印", "jade-seal", `用于激活${name}套装部位的铸魂。全部激活`, atParts(1), family.castType],
  ];
  // The resolve flag and the surplus recipe belong together: the recipe carries the condition
  // after which leftovers turn into coins.
  for (const [tid, fucjumpid, word, subject, use, spentAt, fed] of materials) {
    const desc = `${use}后，余下的可以分解。`;
    book.addMaterial({ tid, name: `${name}${word}`, desc, resolve: 1, fucjumpid }, subject, tone, camp);
    book.recipes.push(surplusRecipe(tid, COINS_PER_MATERIAL, spentAt, fed));
  }
  const id = 30920 + family.campKind * 2;
  const fromLevel = suitLevel(family.switchId);
  // Repeated entries set the shares within the list: of nine, three are step, three quench, two
  // cast and one firstCast. Whole pieces have a rarer row of their own and come only at the first
  // step.
  book.drops.push(
    { id, fromLevel, chance: 30, goods: [step, step, step, quench, quench, quench, cast, cast, firstCast] },
    { id: id + 1, fromLevel, chance: 2, goods: family.parts.map((part) => pieceId(part, 1)) },
  );
}

function addPart({ family, name, tone, style, qua, strength }: FamilyRecipe, index: number): void {
  const [, partName = "", , attrs = {}] = EQUIPMENT_PARTS[index] ?? [];
  // Counts up from the lowest part number, so a family's parts must be consecutive and follow
  // EQUIPMENT_PARTS. The order of family.parts itself plays no role here.
  const part = Math.min(...family.parts) + index;
  const materials = materialsOf(family);
  // Drawn once for all ten steps, as the icon carries no grade mark.
  const art = goodsIcon(pieceIcon(style, index), tone, { precious: true });
  times(TOP_STEP, (below) => {
    const tid = pieceId(part, below + 1);
    const piece = {
      tid,
      name: `${below + 1}阶${name}${partName}`,
      qua: qua + (FINER[below] ?? 0),
      art,
      desc: `${name}套装的部件，穿戴后可逐阶提升。`,
    };
    // With a strength of 1, the factor is 1 at step 1, 2.5 at step 2 and 14.5 at step 10. The
    // yield rises from 5 to 50.
    book.addPiece(piece, scaleAttrs(attrs, strength * (1 + below * 1.5)), {
      tid: materials.step,
      count: 5 * (below + 1),
    });
    // At the first step this is false, and spreading false adds nothing, so that recipe has no
    // lower piece to consume. Step 2 takes one piece of step 1 and 10 material, step 10 takes 90.
    const from = below > 0 && { mat1: tid - 1, ct1: 1, ct2: 10 * below };
    book.recipes.push({ id: tid, mtype: RecipeKind.GodSuit, nmat: tid, mat2: materials.step, ...from });
  });

  const quench = { masType: family.quenchType, sonType: index + 1, p6: part };
  const quenchAttrs = book.addAttrs(quench, [basicAttrs(4 * strength)]);
  book.addRow({ ...quench, maxgrade: TOP_QUENCHING, attrid: quenchAttrs, cost: String(materials.quench), p1: 2 });
  // Besides the material for each level, p7 names the separate one that activates casting, one for
  // each part.
  const cast = { masType: family.castType, sonType: index + 1, p6: part, p7: `${materials.firstCast},1` };
  const castAttrs = book.addAttrs(cast, [basicAttrs(12 * strength)]);
  book.addRow({ ...cast, maxgrade: TOP_CAST, attrid: castAttrs, cost: String(materials.cast), p1: 3 });
}

/** The god suit's first line is told as a passive skill, whose effect is the line's attribute record. */
function addLines({ family, strength, lineNames }: FamilyRecipe): void {
  for (const [side, line] of family.lines.entries()) {
    const row = { masType: SuitRows.Lines, sonType: line, maxgrade: TOP_STEP, name: lineNames[side] };
    // Crit per grade is 30, 45 and 60 for the three families.
    const attrs = side === 0 ? { crit: CRIT_PER_GRADE * strength } : basicAttrs(20 * strength);
    const skill = line === GOD_SUIT.lines[0] && { skillid: LINE_SKILL };
    book.addRow({ ...row, ...skill, attrid: book.addAttrs(row, [attrs]) + 1 });
  }
}

for (const recipe of FAMILIES) {
  addMaterials(recipe);
  addLines(recipe);
  for (const index of EQUIPMENT_PARTS.keys()) addPart(recipe, index);
}
// The text counts plain CRIT_PER_GRADE, from 30 to 300, and agrees with the line's attributes
// because the god suit's strength is 1. Another strength there must be worked into this text too.
book.skills.push(
  ...times(TOP_STEP, (below) => ({
    id: LINE_SKILL + below + 1,
    name: "天神之怒",
    mtype: SkillType.Passive,
    desc: `被动：神威加身，暴击永久提升<font color='#41ff28'>${CRIT_PER_GRADE * (below + 1)}</font>点。`,
  })),
);

/** The left column is open from the start; the right one asks for ever more floors. */
function gates({ parts }: StepFamily): string {
  // Even places form the left column. The right one gets 1,2 then 1,4 and 1,6, and from place 7 on
  // 2,8 and 2,10. The outer join turns each inner array into text with commas, giving entries such
  // as "part,1,2" parted by bars.
  return parts.map((part, at) => (at % 2 === 0 ? [part, 1, 0] : [part, at < 6 ? 1 : 2, at + 1])).join("|");
}

const veteranGoods = FAMILIES.flatMap(({ family }) => {
  const { step, quench, cast, firstCast } = materialsOf(family);
  // Ten of firstCast cover one activation for each of a family's ten parts.
  return [...[step, quench, cast].map((tid) => ({ tid, count: 400 })), { tid: firstCast, count: 10 }];
});

export default defineContent(book.content, {
  config: {
    ...Object.fromEntries(
      FAMILIES.flatMap(({ family }) => [
        [family.gateConfig, gates(family)],
        [family.firstPieceConfig, family.parts.map((part) => pieceId(part, 1)).join()],
      ]),
    ),
    GOD_EQUIP_CAST_LIMIT: "1,3|1,5",
    VETERAN_STEP_SUIT_GOODS: formatGoodsList([...veteranGoods, { tid: pieceId(2011, 1), count: 1 }]),
  },
});
