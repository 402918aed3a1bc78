import type { FoeBand } from "@/battle/formulas/foeAttributes";
import { defineContent } from "../build/defineContent";

type Row = readonly [hp: number, atk: number, def: number];
type BandRow = readonly [base: Row, perChapter: Row];

/** Measured against the player of docs/combat.md; `balance.test.ts` holds the two together. */
const BANDS: readonly { chapter: number; monster: BandRow; boss: BandRow }[] = [
  {
    chapter: 1,
    monster: [
      [55, 8, 5],
      [8, 3, 2],
    ],
    boss: [
      [500, 110, 10],
      [300, 25, 4],
    ],
  },
  {
    chapter: 6,
    monster: [
      [110, 25, 15],
      [15, 7, 3],
    ],
    boss: [
      [2400, 250, 30],
      [1100, 60, 8],
    ],
  },
  {
    chapter: 11,
    monster: [
      [185, 60, 30],
      [14, 8, 4],
    ],
    boss: [
      [8000, 540, 70],
      [2800, 70, 10],
    ],
  },
  {
    chapter: 21,
    monster: [
      [340, 140, 70],
      [12, 10, 5],
    ],
    boss: [
      [36_000, 1250, 170],
      [2700, 80, 12],
    ],
  },
  // No new function adds power from here on, so the bosses grow no faster than levels and upkeep do.
  {
    chapter: 51,
    monster: [
      [800, 450, 220],
      [20, 20, 10],
    ],
    boss: [
      [116_000, 3700, 525],
      [1600, 90, 8],
    ],
  },
];

/** The ratings follow defence, so that foes dodge and block about as often in every chapter. */
function attrsOf([hp, atk, def]: Row) {
  return { hp, atk, def, hit: def / 2, dodge: def / 4, block: def / 4 };
}

function band(chapter: number, [base, perChapter]: BandRow): FoeBand {
  return { chapter, base: attrsOf(base), perChapter: attrsOf(perChapter) };
}

export default defineContent({
  staticData: {
    CHAPTER_COMPUTE: BANDS.map(({ chapter }) => chapter),
    NPC_ATTR: BANDS.map(({ chapter, monster }) => band(chapter, monster)),
    BOSS_ATTR: BANDS.map(({ chapter, boss }) => band(chapter, boss)),
  },
});
