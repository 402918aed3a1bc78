/*
 * Guards the reward tables against goals that are out of reach. It grows a veteran to the highest
 * grades in the card systems and companions, then pairs the last goal of each reward list with the
 * power that this growth gives. Lists, swords, companions, albums and palace seats are all
 * gathered as the same kind of triple, so one filter at the end finds the goals that ask too much.
 */
import type { Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { godwareOf } from "@/advance/shared/rules/godwareOf";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { albumTypes } from "@/collection/album/albumRows";
import { albumStages } from "@/collection/album/albumStages";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { sumOf } from "@/core/utils/lists";
import { godwareRow, skillPowers } from "@/pvp/skyPalace/godware/rules";
import { SEATS, Seat } from "@/pvp/skyPalace/palace";
import { resonanceLevels } from "@/shikigami/formation/ZhenFaState";
import { SkgmType } from "@/shikigami/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { gloriousDeeds } from "@/social/ranks/rules";
import { seriesPower } from "../collection/album/album";
import { nineSwordsOf } from "../collection/nineSwords";
import { comparedPower } from "../pvp/skyPalace/comparedPower";
import { shikigami, stateOf } from "../shikigami/shikigami";
import { boardOf, scoreOf } from "../social/ranks/standings";
import { CardAccount } from "./shared/CardAccount";

const LISTS = [
  RankType.rank_artifact,
  RankType.rank_fashion,
  RankType.ENLIVENER_RANK,
  RankType.rank_wing,
  RankType.rank_ride,
  RankType.rank_blade,
  RankType.rank_tailsman,
];
/**
 * The middle number is what the last reward asks for, and the last one is what full growth
 * reaches.
 */
type Rewarded = readonly [what: string, power: number | undefined, most: number];
/** The fewest places that a formation has. */
const PLACES = 2;

/** Without pills and the like, which come on top, and cards that grow with a godware. */
function growFully(player: Player, system: CardSystem): void {
  // Grades are written straight into the account, with no payment or check of the rules. Cards
  // with a godware are left out of the stars, so the power found is rather too low than too high.
  const account = new CardAccount(player, system);
  const { card, grade, fetter, talent } = system.types;
  const facets = [
    ["star", rowsOf(card).filter((row) => !godwareOf(row))],
    ["grade", rowsOf(grade)],
    ["fetter", rowsOf(fetter)],
    ["talent", rowsOf(talent)],
  ] as const;
  for (const [facet, rows] of facets) {
    account.write(facet, Object.fromEntries(rows.map((row) => [account.keyOf(facet, row.sonType), row.maxgrade])));
  }
}

function growCompanions(player: Player): void {
  const { upstarInfo, lifeGrades } = shikigami.of(player);
  // A companion with a godware stays at its first star, and the others go to their highest.
  for (const row of rowsOf(SkgmType.Card)) upstarInfo[row.sonType] = godwareOf(row) ? 1 : row.maxgrade;
  for (const { sonType, maxgrade } of rowsOf(SkgmType.LifeGrade)) lifeGrades[sonType] = maxgrade;
}

it("rewards no power that a growth system can't give", async () => {
  const ann = (await startTestServer()).login("veteran");
  const rewarded = ann.onServer((player): Rewarded[] => {
    const { world } = player;
    for (const { cardSystem } of world.features.having("cardSystem")) growFully(player, cardSystem);
    growCompanions(player);
    const companions = rowsOf(SkgmType.Card).map(({ sonType }) => stateOf(player).getStarCapByType(sonType));
    // Only as many companions count as the smallest formation holds. Were their powers 500, 900
    // and 700, the best two would give 1600 for the resonance.
    const best = companions.sort((a, b) => b - a).slice(0, PLACES);
    const swords = sumOf(rowsOf(NINE_SWORDS), (row) => powerOf(nineSwordsOf(player).swordAttrs(row, row.maxgrade)));
    // The last deed stands for the whole list, which holds as long as the deeds are in rising
    // order.
    const lastDeed = (type: string) => gloriousDeeds(type).at(-1)?.val;
    const ownSeats = SEATS.filter((seat) => seat !== Seat.Emperor);
    return [
      ...LISTS.map((type): Rewarded => ["list", lastDeed(type), scoreOf(world, boardOf(world, type), player.id)]),
      ["nine swords", lastDeed(RankType.NINEFAIRYSWORD_RANK), swords],
      ["resonance", resonanceLevels().at(-1), sumOf(best, (power) => power)],
      ...albumTypes().map((type): Rewarded => ["album", albumStages(type).at(-1)?.cap, seriesPower(player, type)]),
      ...ownSeats.map((seat): Rewarded => ["seat", skillPowers(godwareRow(seat)).at(-1), comparedPower(player, seat)]),
    ];
  });
  // A missing goal counts as infinite and so fails the test. Without that default, comparing
  // undefined would be false, and an empty reward table would pass unnoticed. The failing triples
  // themselves show up in the message.
  expect(rewarded.filter(([, power = Number.POSITIVE_INFINITY, most]) => power > most)).toEqual([]);
});
