import { SUIT_TYPE, TURN_SUIT_SWITCH } from "@/advance/turnSuit/protocol";
import { suitCard } from "@/advance/turnSuit/suitArt";
import { card } from "../art/recipes/card";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import type { Named } from "./shared/CardSystemRecipe";
import { basicAttrs, RowBook } from "./shared/RowBook";

const Step = { Stars: 1, Awake: 2 } as const;
const STEPS = [Step.Stars, Step.Stars, Step.Stars, Step.Awake];
const FIRST_QUALITY = 4;
const BOSS_DAMAGE = 10;

/** Each takes the wings, the artifact and the fashion of its own number. */
const SUITS: readonly Named[] = [
  { name: "清风明月", art: ["wind-slap", "jade"] },
  { name: "桃夭仙缘", art: ["flower-emblem", "pink"] },
  { name: "星河入梦", art: ["moon-orbit", "violet"] },
  { name: "凤舞九天", art: ["eagle-emblem", "gold"] },
];

const book = new RowBook();
for (const [index, { name, art }] of SUITS.entries()) {
  const suit = { masType: SUIT_TYPE, sonType: index + 1 };
  const rank = index + 1;
  const attrid = book.addAttrs(suit, [
    { ...basicAttrs(60 * rank), boss_dmg_atk: BOSS_DAMAGE * rank, god_force: 2 * rank },
  ]);
  for (const [grade, step] of STEPS.entries()) {
    const members = [suit.sonType, suit.sonType, suit.sonType].join();
    const row = { ...suit, name, attrid, qua: FIRST_QUALITY + index, maxgrade: STEPS.length };
    book.addRow({ ...row, p1: step, p5: members, p6: rank * (grade + 1) }, grade + 1);
  }
  book.files[suitCard(suit.sonType)] = card(...art);
}

const functions = defineFunctions([{ id: TURN_SUIT_SWITCH, name: "转装", opens: atChapter(28) }]);

export default defineContent({
  tables: { ...functions.tables, upgradetemp: rowsBy("tid", book.rows), attrtemp: book.attrtemp },
  files: book.files,
  texts: {
    fetters_title: "羁绊",
    turnsuit_title: "转装",
    turnsuit_wear: "一键换装",
    turnsuit_1: "集齐仙翼、神兵与时装：<font color={}>{}/{}</font>",
    turnsuit_2: "三件均达到{}星：<font color={}>{}/{}</font>",
  },
});
