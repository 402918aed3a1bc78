export const FLAT_ATTR_KEYS = [
  "atk",
  "hp",
  "def",
  "god_force",
  "henshin_time",
  "lsummon_time",
  "ssummon_time",
] as const;
export const RATE_ATTR_KEYS = ["gpimprate"] as const;

export type AttrKey = (typeof FLAT_ATTR_KEYS)[number] | (typeof RATE_ATTR_KEYS)[number];
export type AttrValues = { [Key in AttrKey]?: number };
