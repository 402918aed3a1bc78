/*
 * Tests CardRules on a variant of the wing system, with the player's records written by hand. The
 * tables are generated and set up once, before the first test, since the rules find their rows
 * through them. Each test then builds its own rules from a few records.
 */
import type { Named } from "@sandbox/content/advance/shared/CardSystemRecipe";
import { lightKeyOf } from "@sandbox/content/advance/shared/cardRows";
import { cardSystemContent } from "@sandbox/content/advance/shared/cardSystemContent";
import { beforeAll, expect, it } from "vitest";
import { PinionPush } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import type { CardSystem } from "../CardSystem";
import { CardRules } from "./CardRules";
import { type CardRecords, CardState, emptyRecords } from "./CardState";

/** What the wings do not use: prefixed keys, a track for each card, and fetters that are lit and then awakened. */
const system: CardSystem = {
  ...wingSystem,
  fettersByStars: false,
  gradePerCard: true,
  channels: { ...wingSystem.channels, star: { push: PinionPush.stars, prefix: "grd_" } },
};

beforeAll(() => {
  const named: Named = { name: "x", art: ["feather", "red"] };
  const card = { ...named, quality: 4, model: "1", source: "" };
  const fetter = { ...named, quality: 4, members: [1, 2, 3] };
  // Both fetters have the same three members, so only `hidden` tells them apart.
  const fetters = [fetter, { ...fetter, hidden: true }];
  const { tables } = cardSystemContent(system, {
    ...named,
    opens: undefined,
    food: named,
    cards: [card, card, card],
    fetters,
  });
  TemplateManager.setup(tables, {});
  UpgradeTempCate.instance.setup(tables.upgradetemp);
});

function rulesWith(records: Partial<CardRecords>, litCards: number[] = []): CardRules {
  const lit = litCards.map((card) => lightKeyOf(system, card));
  // Ample stock and open switches leave the decision to the records and the lit cards.
  const context = { countOf: () => 100, isOpen: () => true, lightGradeOf: (key: number) => Number(lit.includes(key)) };
  return new CardRules(new CardState(system, { ...emptyRecords(), ...records }), context);
}

// At grade 0 a fetter wants its members lit, at grade 1 awakened, where awake star 2 serves as
// well as 1; at grade 2 nothing follows.
it.each<[string, Partial<CardRecords>, number[], true | string]>([
  ["with a member unlit", {}, [1, 2], "public113"],
  ["with all lit", {}, [1, 2, 3], true],
  ["with a member not awakened", { fetter: { 1: 1 }, awake: { 1: 1, 2: 1 } }, [1, 2, 3], "public113"],
  ["with all awakened", { fetter: { 1: 1 }, awake: { 1: 1, 2: 1, 3: 2 } }, [], true],
  ["at its top", { fetter: { 1: 2 }, awake: { 1: 1, 2: 1, 3: 1 } }, [1, 2, 3], "public091"],
])("judges a fetter %s", (_name, records, lit, expected) => {
  const verdict = rulesWith(records, lit).fetter(1);
  expect(verdict.ok || verdict.tip).toBe(expected);
});

// Cards 1 and 2 are owned in both runs, so card 3 alone brings in the second fetter.
it("keeps a hidden fetter back until all its cards are owned", () => {
  const knownWith = (lastStar: number) => rulesWith({ star: { grd_1: 1, grd_2: 1, grd_3: lastStar } }).knownFetters();
  expect([0, 1].map((star) => knownWith(star).length)).toEqual([1, 2]);
});

// Cards 1 and 2 share grade 20, so the star alone decides: 1 refuses and 2 allows. Card 3 has
// neither star nor grade.
it("limits a card's own track by its star", () => {
  const rules = rulesWith({ star: { grd_1: 1, grd_2: 2 }, grade: { 1: 20, 2: 20 } });
  expect([1, 2, 3].map((track) => rules.grade(track).ok)).toEqual([false, true, false]);
});
