import { iconPath } from "@/core/resources/iconPath";

/** The figure of a goddess, by her son type. */
export const goddessModel = (goddess: number): string => `goddess_${goddess}`;

/** Athena in her gold clothes. */
export const GOLDEN_GODDESS = "goddess_1_gold";

export const athenaArt = {
  /** The trials that win her, from 1. */
  trial: iconPath("athena/trial"),
  /** The star signs, by son type. */
  sign: iconPath("athena/sign"),
  /** Her weapon, by her son type. */
  weapon: iconPath("athena/weapon"),
  /** The parts of her gold clothes, by son type. */
  clothes: iconPath("athena/clothes"),
  /** The round buttons of her favour page. */
  button: iconPath("athena/button"),
};

/** The sheet effects of her pages. The content draws them under these keys. */
export const AthenaEffect = {
  /** The star that sleeps until she is called. */
  call: "athena_call",
  gift: "athena_gift",
  heart: "athena_heart",
} as const;
