import type { FoeBand } from "@/battle/formulas/foeAttributes";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { defineContent } from "../build/defineContent";

type Row = readonly [chapter: number, hp: number, atk: number, def: number];

/** Between two rows, and after the last, a foe grows evenly. docs/combat.md says against whom both are measured. */
const MONSTERS: readonly Row[] = [
  [1, 55, 8, 5],
  [6, 110, 25, 15],
  [11, 185, 60, 30],
  [21, 340, 140, 70],
  [51, 800, 450, 220],
  [101, 1800, 1450, 720],
];

/**
 * The difficulty of the main road. To retune it, play `SURVEY=13 HABIT=careless npm run rules -- tests/guide/road
 * --silent=false` or, for what follows, `npm run soak -- week`. Scale `hp` until an ordinary boss takes some 40 seconds,
 * and `atk` until it takes half the life.
 */
const BOSSES: readonly Row[] = [
  [1, 500, 110, 10],
  [5, 1700, 210, 26],
  [7, 8000, 500, 40],
  [8, 16_000, 1000, 50],
  [10, 35_000, 1500, 70],
  [12, 45_000, 2600, 80],
  [16, 64_000, 5000, 120],
  [20, 115_000, 11_000, 160],
  [30, 175_000, 25_000, 280],
  [50, 385_000, 50_000, 525],
  [75, 650_000, 85_000, 820],
  [100, 920_000, 120_000, 1080],
];

/** Every fifth boss of the main road's chapters stands above the curve: it beats a hero who neglects himself. */
export const GREAT_BOSSES = { from: 10, every: 5, lifeScale: 1.4, atkScale: 1.5 };

const ATTACK_PER_AIM = 25;

const FIRST_CHAPTERS = [...new Set([...MONSTERS, ...BOSSES].map(([chapter]) => chapter))].sort((a, b) => a - b);

function rowAt(rows: readonly Row[], chapter: number): Row {
  const next = rows.findIndex(([from]) => from > chapter);
  const [a, b] = next < 0 ? rows.slice(-2) : rows.slice(next - 1);
  if (!a || !b) throw new Error(`No foes in chapter ${chapter}`);
  const share = (chapter - a[0]) / (b[0] - a[0]);
  return [chapter, a[1] + share * (b[1] - a[1]), a[2] + share * (b[2] - a[2]), a[3] + share * (b[3] - a[3])];
}

export const bossLife = (chapter: number): number => rowAt(BOSSES, chapter)[1];

/** The ratings follow defence, so that foes dodge and block about as often in every chapter. */
function attrsOf([, hp, atk, def]: Row) {
  return { hp, atk, def, hit: def / 2, dodge: def / 4, block: def / 4 };
}

/** A boss's aim grows as its attack does, and so with the players who are a match for it. */
const aimingAttrsOf = (row: Row) => ({ ...attrsOf(row), hit: row[2] / ATTACK_PER_AIM });

function bandsOf(rows: readonly Row[], valuesOf: (row: Row) => AttrValues): FoeBand[] {
  return FIRST_CHAPTERS.map((chapter) => {
    const [here, next] = [rowAt(rows, chapter), rowAt(rows, chapter + 1)];
    const growth: Row = [1, next[1] - here[1], next[2] - here[2], next[3] - here[3]];
    return { chapter, base: valuesOf(here), perChapter: valuesOf(growth) };
  });
}

export default defineContent({
  staticData: {
    CHAPTER_COMPUTE: FIRST_CHAPTERS,
    NPC_ATTR: bandsOf(MONSTERS, attrsOf),
    BOSS_ATTR: bandsOf(BOSSES, aimingAttrsOf),
  },
});
