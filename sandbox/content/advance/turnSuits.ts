/*
 * Builds the five turn suits, each made of one pair of wings, one artifact and one fashion, with
 * four grades apiece. The loop fills a RowBook at load, adding the attributes once for each suit
 * and a row for each grade, and the export merges that with the switch and the texts.
 */
import { SUIT_TYPE, TURN_SUIT_JUMP, TURN_SUIT_SWITCH } from "@/advance/turnSuit/protocol";
import { suitCard } from "@/advance/turnSuit/suitArt";
import { card } from "../art/recipes/card";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import type { Named } from "./shared/CardSystemRecipe";
import { basicAttrs, RowBook } from "./shared/RowBook";

const Step = { Stars: 1, Awake: 2 } as const;
/**
 * The step of each grade in order: three for stars, then the awakening. Its length is also the
 * suit's maxgrade.
 */
const STEPS = [Step.Stars, Step.Stars, Step.Stars, Step.Awake];
const FIRST_QUALITY = 4;
/** By rank and grade, in per mille. */
const BOSS_DAMAGE = 10;
const COMPANION_DAMAGE = 5;

interface SuitRecipe extends Named {
  /** The son types of its wings, artifact and fashion. */
  members: readonly [wings: number, artifact: number, fashion: number];
}

const SUITS: readonly SuitRecipe[] = [
  { name: "清风明月", art: ["wind-slap", "jade"], members: [1, 1, 1] },
  { name: "桃夭仙缘", art: ["flower-emblem", "pink"], members: [2, 2, 2] },
  { name: "星河入梦", art: ["moon-orbit", "violet"], members: [3, 3, 3] },
  { name: "凤舞九天", art: ["phoenix", "gold"], members: [4, 4, 4] },
  { name: "瑶台花月", art: ["lotus-flower", "red"], members: [4, 2, 3] },
];

const book = new RowBook();
for (const [index, { name, art, members }] of SUITS.entries()) {
  const suit = { masType: SUIT_TYPE, sonType: index + 1 };
  // The highest member sets the rank, so the last suit, with 4, 2 and 3, is as strong as the
  // fourth.
  const rank = Math.max(...members);
  const attrid = book.addAttrs(suit, [
    {
      ...basicAttrs(60 * rank),
      boss_dmg_atk: BOSS_DAMAGE * rank,
      shikigami_dmgup: COMPANION_DAMAGE * rank,
      god_force: 2 * rank,
    },
  ]);
  for (const [grade, step] of STEPS.entries()) {
    const row = { ...suit, name, attrid, qua: FIRST_QUALITY + rank - 1, maxgrade: STEPS.length };
    // Per mille become per cent, growing with the grade: a suit of rank 4 shows 4 and 2 at its
    // first grade, and 16 and 8 at its fourth.
    const percents = [BOSS_DAMAGE, COMPANION_DAMAGE].map((each) => (each * rank * (grade + 1)) / 10);
    // All grades point at the same attrid; the grade, counted from 1, sets the rows apart.
    book.addRow({ ...row, p1: step, p5: members.join(), p6: percents.join() }, grade + 1);
  }
  book.files[suitCard(suit.sonType)] = card(...art);
}

const functions = defineFunctions([{ id: TURN_SUIT_SWITCH, name: "转装", opens: atChapter(28) }]);

export default defineContent(functions, book.content, {
  json: { output: { [TURN_SUIT_JUMP]: "转装" } },
  texts: {
    fetters_title: "羁绊",
    turnsuit_title: "转装",
    turnsuit_wear: "一键换装",
    turnsuit_worn: "已换装",
    turnsuit_next: "下一级",
    turnsuit_companions: "式神增伤",
    turnsuit_1: "集齐仙翼、神兵与时装：<font color={}>{}/{}</font>",
    turnsuit_2: "三件均达到{}星：<font color={}>{}/{}</font>",
  },
});
