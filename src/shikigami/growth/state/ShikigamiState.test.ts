/*
 * Checks the power and the lookups that the state derives from a player's records. Made-up rows
 * are first written into the shared config tables, with round powers so that each share can be
 * told apart in a sum. Each case then lays its records over a new state, compares the answers of
 * its questions, and compares the power of everything together.
 */
import { addUpgradeRow } from "@tests/shikigami/addRows";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import type { AttributeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type ShikigamiRecords, SkgmType } from "../../model/protocol";
import { elementLevelOf } from "../rules";
import { ShikigamiState } from "./ShikigamiState";

await startTestApp();

/** A block of attributes whose first record has this power. */
function worth(attrcap: number, attrs: AttributeTemp = {}): number {
  // Equal powers share a base, so a later call with the same power but other attributes would
  // replace the earlier record. Power 20 gives base 900000200, and its record sits at 900000201.
  const base = 900_000_000 + attrcap * 10;
  Object.assign(TemplateManager.getTable("attrtemp"), { [base + 1]: { attrcap, ...attrs } });
  return base;
}

const CARD = 91;
/** None that the content knows. */
const SLOTS = [7, 8];
// The card has no `attrid`, so its stars add no power of their own to the totals.
addUpgradeRow(SkgmType.Card, CARD, { p1: 1, qua: 4 });
// Grade 21 gives 21 × 10 from the first base and two bonuses of 1000 from the second, so 2210.
addUpgradeRow(SkgmType.Hongmeng, CARD, { attrid: worth(10), attrid2: worth(1000) });

// At grade 2 the skill gives 1000 + 2 × 100, and parts at 3 and 2 add 50, so 1250. At grade 0 even
// the fixed 1000 is withheld.
addUpgradeRow(SkgmType.RoyalSkill, 1, { p1: SLOTS[1], p5: "1,2", attrid: worth(100), attrid2: worth(1000) });
for (const part of [1, 2]) addUpgradeRow(SkgmType.RoyalPart, part, { p2: 1, attrid: worth(10) });

/**
 * At grade 3 both bases double, so the piece is worth 200 + 40 with its card, but only a tenth of
 * 200 without it.
 */
const PIECE = { p1: 1, p2: 7, p3: CARD, p5: "1,2|12,9", attrid: worth(100), attrid2: worth(20, { burndam: 30 }) };
const piece = addUpgradeRow(SkgmType.Artifact, 1, PIECE);
addUpgradeRow(SkgmType.Artifact, 2, PIECE);
addUpgradeRow(SkgmType.ArtifactSuit, 7, { p5: "1,2", p2: 1, attrid2: worth(1000) });
// Needs both pieces at grade 3. As it has a `skillid`, its 500 counts and its 1000 does not.
addUpgradeRow(SkgmType.ArtifactSuit, 7, { p2: 3, skillid: 1, attrext: worth(500), attrid2: worth(1000) }, 2);

for (const [index, slot] of SLOTS.entries()) {
  addUpgradeRow(SkgmType.Treasure, index + 1, { p1: slot, attrid: worth(100) });
}
addUpgradeRow(SkgmType.Infusion, 1, { attrid: worth(10), attrid2: worth(1000) });

type Ask = (state: ShikigamiState) => unknown[];
const royal: Ask = (s) => [s.getRSProBySontype(1), s.getRoyalSoulPartCap(1), s.getRoyalSkillAndPartCap(1)];
const artifact: Ask = (s) => [s.getFightBystar(1), s.getSuitBygrade(7), s.getGodWareCapBySub(CARD)];
const pieceCap: Ask = (s) => [s.getSkgItemMaxGrade(piece)];
const treasure: Ask = (s) => [s.getSkgTreasureCap(1), s.getSkgTZhuLingCap(1)];
const owned = { upstarInfo: { [CARD]: 1 } };

it.each<[string, Partial<ShikigamiRecords>, Ask, unknown[], total: number]>([
  ["parts before their skill", { royalSoulInfo: { skills: {}, parts: { 1: 2, 2: 1 } } }, royal, [2, 20, 30], 30],
  ["a royal skill", { royalSoulInfo: { skills: { 1: 2 }, parts: { 1: 3, 2: 2 } } }, royal, [1, 30, 1250], 1250],
  ["a piece without its card", { treasureInfo: { 1: 3 } }, artifact, [20, 0, 20], 20],
  ["a suit by its lowest piece", { ...owned, treasureInfo: { 1: 3, 2: 1 } }, artifact, [240, 1, 1360], 1360],
  ["a suit grade that is a skill", { ...owned, treasureInfo: { 1: 3, 2: 3 } }, artifact, [240, 2, 1980], 1980],
  ["a piece's cap without stars", {}, pieceCap, [0], 0],
  ["a piece's cap between entries", { upstarInfo: { [CARD]: 10 } }, pieceCap, [2], 0],
  [
    "a piece's cap with awake stars",
    { upstarInfo: { [CARD]: 10 }, awakeTalent: { stars: { [CARD]: 2 }, talents: {} } },
    pieceCap,
    [9],
    0,
  ],
  ["infusion before a bonus", { skgTreasure: { stars: { 1: 1 }, infusion: { 1: 10 } } }, treasure, [100, 100], 200],
  ["infusion with a bonus", { skgTreasure: { stars: { 1: 3 }, infusion: { 1: 11 } } }, treasure, [220, 1110], 1330],
  ["a hongmeng body", { ...owned, hongmengInfo: { [CARD]: 21 } }, (s) => [s.getHongmengCap(CARD)], [2210], 2210],
  [
    "what belongs to a slot or a card",
    { treasureInfo: { 2: 1 }, skgTreasure: { stars: { 1: 0, 2: 1 }, infusion: {} } },
    (s) => [
      SLOTS.map((slot) => s.getRoyalTempBySontype(slot).length),
      SLOTS.map((slot) => s.getSkgTreaActSubByType(slot)),
      [CARD, 99].flatMap((card) => [s.getArtifactSonByGodSon(card), s.treasureIsAct(card)]),
    ],
    [
      [0, 1],
      [[], [2]],
      [7, true, 0, false],
    ],
    110,
  ],
  [
    "fight places",
    { useSkgTrea: [{ slot: 2, place: 3, treasure: 2 }] },
    (s) => [s.getFightSubByIndex(2, 3), s.getFightSubByIndex(1, 3), s.getFightSubByIndex(2, 1)],
    [2, 0, 0],
    0,
  ],
  [
    "claimed gifts",
    { takenGifts: [CARD], storyPacks: { [CARD]: [1] }, fetterPacks: { [CARD]: [2] } },
    (s) => [s.canGetReward(SkgmType.Card, CARD), s.getSkgPackStatus(CARD, 2), s.getSkgmFetterPackStatus(CARD, 2)],
    [1, false, true],
    0,
  ],
])("answers for %s", (_name, records, ask, answers, total) => {
  // A record is replaced whole, so a case that sets one must give all the fields that are read
  // from it.
  const state = Object.assign(new ShikigamiState(), records);
  expect(ask(state)).toEqual(answers);
  expect(state.getAllCap()).toBe(total);
});

it("names the level of a piece's element skill", () => {
  // The row holds only `burndam`, so the copy with another `p1` finds no damage for its element
  // and gets 0.
  expect([elementLevelOf(piece, 1), elementLevelOf(piece, 3), elementLevelOf({ ...piece, p1: 2 }, 3)]).toEqual([
    3, 6, 0,
  ]);
});
