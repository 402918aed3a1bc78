/** The first character of each is on its badge. */
export const QUALITY_NAMES: Readonly<Record<number, string>> = {
  1: "凡品",
  2: "灵品",
  3: "良品",
  4: "稀有",
  5: "史诗",
  6: "传说",
  7: "神话",
  8: "仙品",
  9: "圣品",
  10: "天品",
  11: "道品",
  12: "鸿蒙",
  99: "典藏",
};

export const qualityLetter = (quality: number): string => (QUALITY_NAMES[quality] ?? "").charAt(0);
