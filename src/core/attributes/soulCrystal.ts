/** Each band continues from the year at which the one before it ends. Factors are in per mille. */
const BANDS = [
  { afterLevel: 1, lastLevel: 50, year: 10, yearsPerLevel: 10, factor: 1000, factorPerLevel: 20 },
  { afterLevel: 50, lastLevel: 60, year: 500, yearsPerLevel: 50, factor: 2000, factorPerLevel: 300 },
  { afterLevel: 60, lastLevel: 70, year: 1000, yearsPerLevel: 100, factor: 5000, factorPerLevel: 500 },
  { afterLevel: 70, lastLevel: 80, year: 2000, yearsPerLevel: 300, factor: 10000, factorPerLevel: 1000 },
  { afterLevel: 80, lastLevel: 90, year: 5000, yearsPerLevel: 500, factor: 20000, factorPerLevel: 3000 },
];

function bandOf(level: number) {
  return level >= 1 ? BANDS.find((band) => level <= band.lastLevel) : undefined;
}

/** The age of a soul crystal of a level from 1 to 90; 0 for any other level. */
export function getSoulCrystalYear(level: number): number {
  const band = bandOf(level);
  return band ? band.year + (level - band.afterLevel) * band.yearsPerLevel : 0;
}

/** What a base value becomes in a soul crystal of a level from 1 to 90; 0 for any other level. */
export function getSoulCrystalAttri(value: number, level: number): number {
  const band = bandOf(level);
  return band ? Math.round((value * (band.factor + (level - band.afterLevel) * band.factorPerLevel)) / 1000) : 0;
}
