/** By growth track, the text that names a season's theme and the number of its picture. */
const THEMES: Readonly<Record<number, readonly [textKey: string, picture: number]>> = {
  149: ["relic_theme_1", 1],
  150: ["relic_theme_1", 1],
  170: ["relic_theme_2", 2],
  336: ["relic_theme_3", 3],
  174: ["relic_theme_4", 4],
  159: ["relic_theme_5", 5],
  153: ["relic_theme_6", 6],
  156: ["relic_theme_7", 7],
};

export function themeLook(theme: number): { textKey: string; picture: string } | undefined {
  const [textKey, picture] = THEMES[theme] ?? [];
  return textKey ? { textKey, picture: `southrelic_json.sr_op_${picture}_png` } : undefined;
}
